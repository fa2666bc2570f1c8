import { onBackButton } from '../../core/device/app';
import { closeNewest } from '../../core/page/overlays';

/** Screens have their own way back; the phone's button would leave a form or the app without a question. */
export const tameBackButton = () => onBackButton(closeNewest);
