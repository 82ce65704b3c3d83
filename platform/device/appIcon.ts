import { recordCall } from '@platform/vendors/recordedCalls';

/**
 * Changes the app's icon on the home screen. `name` is that of the icon's image; without it, or with "Default", the
 * original icon returns. Some launchers close the app when its icon changes.
 */
export async function setAppIcon(name?: string): Promise<void> {
  recordCall('appIcon', 'setAppIcon', name);
}
