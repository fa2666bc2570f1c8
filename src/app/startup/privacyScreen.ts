/*
 * Passes the production flag on as the state of the device's privacy screen.
 */
import { setPrivacyScreen } from '../../core/device/app';
import { isProduction } from '../../core/settings';

export const hideInProduction = () => setPrivacyScreen(isProduction);
