import { copyText } from '../device/clipboard';
import { showToast } from '../page/toast';
import { t } from '../text/text';

/** For another device that calls. It is told once that device had time to take the number, and only if it is there. */
export async function copyNumber(mobile: string, milliseconds = 3000) {
  if (!(await copyText(mobile))) return;
  setTimeout(() => showToast({ type: 'success', message: t('Number copied to clipboard') }), milliseconds);
}
