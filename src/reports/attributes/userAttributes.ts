import { TarvikService } from '@framework/engagement/service/TarvikService';
import { logSentryBreadcrumb } from '@/core/logging/breadcrumbs';

export type UserAttributes = Record<string, string | number | readonly string[] | null>;

/** The attributes by which the feed chooses its content. */
export const getTarvikUserAttributes = () => TarvikService.userAttributes;

/** Changes some of the attributes and keeps the others. Visible feeds load again. */
export function updateTarvikUserAttributes(changes: UserAttributes): void {
  TarvikService.userAttributes = changes;
  logSentryBreadcrumb('Tarvik user attributes updated.');
}
