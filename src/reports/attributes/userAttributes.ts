import { TarvikService } from '@framework/engagement/service/TarvikService';
import { logSentryBreadcrumb } from '@/core/logging/breadcrumbs';

export type UserAttributes = Record<string, string | number | readonly string[] | null>;

/** Returns the attributes that decide the feed's content. */
export const getTarvikUserAttributes = () => TarvikService.userAttributes;

/** Changes some of the attributes. Visible feeds load again. */
export function updateTarvikUserAttributes(changes: UserAttributes): void {
  TarvikService.addAttributes(changes);
  logSentryBreadcrumb('Tarvik user attributes updated.');
}
