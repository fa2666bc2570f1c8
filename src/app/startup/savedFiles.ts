/*
 * Shows a file when the user taps its notification.
 */
import { showFile } from '../../core/device/delivery';
import { onFileTap } from '../../core/device/notifications';

export const openSavedFiles = () => onFileTap(showFile);
