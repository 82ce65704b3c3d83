import { record } from '@platform/vendors/recorded';

/** Opens the app's page in the device's settings, where the shopper changes permissions. Browsers can't open theirs. */
export async function openDeviceSettings(): Promise<void> {
  record('deviceSettings', 'openDeviceSettings');
}
