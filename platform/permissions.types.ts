/** What the shopper may allow the app to use. "location" is the precise one. */
export type Permission = 'camera' | 'coarseLocation' | 'location' | 'notifications';

/** What can still be asked for is "denied"; what only the device's settings can change is "blocked". */
export type PermissionStatus = 'unavailable' | 'denied' | 'limited' | 'granted' | 'blocked';
