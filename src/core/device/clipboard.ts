import { inShell } from './shell';

/** Tells whether the text reached the clipboard. */
export async function copyText(text: string) {
  try {
    if (!inShell()) await navigator.clipboard.writeText(text);
    else await (await import('@capacitor/clipboard')).Clipboard.write({ string: text });
    return true;
  } catch {
    return false;
  }
}
