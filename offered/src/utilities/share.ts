import { shareText } from '@platform/device/share';
import { logError } from '@/core/logging/console';

export async function share(message: string): Promise<void> {
  try {
    await shareText(message);
  } catch (error) {
    logError(error);
  }
}
