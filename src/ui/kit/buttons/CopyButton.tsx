import { useSignal } from '../../../core/base/signal';
import { copied, copyText } from '../../../core/device/clipboard';
import { useT } from '../../../core/text/text';
import { IconButton } from './IconButton';

/** Puts a text on the clipboard and says so, if it got there. */
export function CopyButton({ text }: { text: string }) {
  const t = useT();
  const isThere = useSignal(copied) === text;
  return (
    <>
      {isThere && <small role="status">{t('Copied')}</small>}
      <IconButton title="Copy" icon="copy" size={20} onClick={() => copyText(text)} />
    </>
  );
}
