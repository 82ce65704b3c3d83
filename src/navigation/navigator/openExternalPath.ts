import { openUrl } from '@platform/device/openUrl';
import { logSentryBreadcrumb } from '@/core/logging/breadcrumbs';

const EXTERNAL = /^\s*(https?:\/\/|mailto:|tel:)/i;

export const isExternalPath = (path: string): boolean => EXTERNAL.test(path);

/** Opens a URL outside the app. Only logs a failure, and the shopper stays where they are. */
export async function openExternalPath(path: string): Promise<void> {
  try {
    await openUrl(path.trim());
  } catch (error) {
    const errorMessage = error instanceof Error ? error.message : String(error);
    logSentryBreadcrumb('Failed to open external path', { data: { errorMessage, path } });
  }
}
