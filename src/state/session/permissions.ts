import { checkPermission } from '@platform/permissions';
import { logError } from '@/core/logging/console';

/** How exactly the app may know where the device is. */
export async function getLocationAccuracyPermission(): Promise<'full' | 'reduced'> {
  try {
    return (await checkPermission('location')) === 'granted' ? 'full' : 'reduced';
  } catch (error) {
    logError(error);
    return 'reduced';
  }
}
