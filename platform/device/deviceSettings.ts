import { recordCall } from '@platform/vendors/recordedCalls';

/** Opens the app's page in the device's settings, where the shopper changes permissions. Browsers can't open theirs. */
export async function openDeviceSettings(): Promise<void> {
  recordCall('deviceSettings', 'openDeviceSettings');
}
