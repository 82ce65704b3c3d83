import { checkPermission, requestPermission } from '@platform/permissions';

/** Whether the device may be asked exactly where it is. */
export const isGeolocationAllowed = async (): Promise<boolean> =>
  (await checkPermission('location')) === 'granted';

export const requestGeolocationPermission = async (): Promise<boolean> =>
  (await requestPermission('location')) === 'granted';
