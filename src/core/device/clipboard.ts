import { signal } from '../base/signal';
import { inShell } from './shell';

/** What was copied last, for the three seconds in which its button says so. */
export const copied = signal('');

let forgetting: ReturnType<typeof setTimeout>;

function tellCopied(text: string) {
  copied.set(text);
  clearTimeout(forgetting);
  forgetting = setTimeout(() => copied.set(''), 3000);
}

/** For pages without a clipboard: an outside system's frame, or an address without https. */
function copyByCommand(text: string) {
  const area = Object.assign(document.createElement('textarea'), { value: text });
  document.body.append(area);
  area.select();
  const done = document.execCommand('copy');
  area.remove();
  if (!done) throw new Error('Nothing was copied');
}

async function write(text: string) {
  if (inShell()) return (await import('@capacitor/clipboard')).Clipboard.write({ string: text });
  try {
    await navigator.clipboard.writeText(text);
  } catch {
    copyByCommand(text);
  }
}

/** Tells whether the text reached the clipboard. */
export async function copyText(text: string) {
  try {
    await write(text);
    tellCopied(text);
    return true;
  } catch {
    return false;
  }
}
