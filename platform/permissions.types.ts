/** What the shopper has allowed the app to use. */
export type Permission = 'location' | 'notifications';
export type PermissionStatus = 'granted' | 'denied' | 'undetermined';
