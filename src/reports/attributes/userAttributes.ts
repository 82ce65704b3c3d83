import { TarvikService } from '@framework/engagement/service/TarvikService';
import { logSentryBreadcrumb } from '@/core/logging/breadcrumbs';

export type UserAttributes = Record<string, string | number | readonly string[] | null>;

/** What the feed's content is chosen by. */
export const getTarvikUserAttributes = () => TarvikService.userAttributes;

/** Attributes that are not named keep their values. Feeds on show load anew. */
export function updateTarvikUserAttributes(changes: UserAttributes): void {
  TarvikService.userAttributes = changes;
  logSentryBreadcrumb('Tarvik user attributes updated.');
}
