import { onBackButton } from '../../core/device/app';

/** Screens have their own way back; the phone's button would leave a form or the app without a question. */
export const blockBackButton = () => onBackButton(() => {});
