import { copyText } from '../device/clipboard';
import { showToast } from '../page/toast';
import { t } from '../text/text';

/** Copies a number for another device that calls. Says so once that device had time to take it, and only if it was copied. */
export async function copyNumber(mobile: string, milliseconds = 3000) {
  if (!(await copyText(mobile))) return;
  setTimeout(() => showToast({ type: 'success', message: t('Number copied to clipboard') }), milliseconds);
}
