import { logSentryBreadcrumb } from '@/core/logging/breadcrumbs';

export type UserAttributes = Record<string, string | number | readonly string[] | null>;

/** What the feed's content is to be chosen by. No feed is shown yet: the first one will find it here. */
let attributes: UserAttributes = {};

export const getTarvikUserAttributes = (): UserAttributes => attributes;

/** Attributes that are not named keep their values. */
export function updateTarvikUserAttributes(changes: UserAttributes): void {
  attributes = { ...attributes, ...changes };
  logSentryBreadcrumb('Tarvik user attributes updated.');
}
