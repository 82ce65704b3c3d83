import { checkPermission, requestPermission } from '@platform/permissions';

/** Whether the app may read the device's exact location. */
export const isGeolocationAllowed = async (): Promise<boolean> =>
  (await checkPermission('location')) === 'granted';

export const requestGeolocationPermission = async (): Promise<boolean> =>
  (await requestPermission('location')) === 'granted';
