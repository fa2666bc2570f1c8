/*
 * Reads the device's information and puts a copy of it into the store.
 */
import { deviceInfo } from '../../core/device/info';
import { store } from '../../core/store/store';
import { userSystemInfo } from '../../core/store/users';

export const storeDeviceInformation = async () => store.dispatch(userSystemInfo({ ...(await deviceInfo()) }));
