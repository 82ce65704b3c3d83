import { record } from './recorded';

/** Opens the device's settings of this app, where the shopper changes what it may do. A browser keeps its own. */
export async function openDeviceSettings(): Promise<void> {
  record('deviceSettings', 'openDeviceSettings');
}
