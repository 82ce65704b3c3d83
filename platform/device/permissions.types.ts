/** The permissions that the app can request. "location" is the exact one. */
export type Permission = 'camera' | 'coarseLocation' | 'location' | 'notifications';

/** A "denied" permission can still be requested. A "blocked" one can only be changed in the device's settings. */
export type PermissionStatus = 'unavailable' | 'denied' | 'limited' | 'granted' | 'blocked';
