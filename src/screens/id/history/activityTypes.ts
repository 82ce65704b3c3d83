import { keys } from '@/i18n/i18n';
import type { ActivityFilter } from '@/records/loyalty/activities';
import type { ActivityFilters } from '@/screens/id/home/IDContext';

const { activityTypes } = keys.id_v2.loyalty.activities;

/** The activity types that the history can be filtered by, with the i18n keys of their labels. */
export const activityTypeLabels = {
  Achievement: activityTypes.achievement,
  DrawingEntry: activityTypes.drawingEntry,
  EarlyAccess: activityTypes.earlyAccess,
  ExclusiveAccess: activityTypes.exclusiveAccess,
  ExclusiveContent: activityTypes.exclusiveContent,
  Icon: activityTypes.icon,
  LoyaltyCard: activityTypes.loyaltyCard,
  LoyaltyPoint: activityTypes.loyaltyPoint,
  Moment: activityTypes.moment,
  Order: activityTypes.order,
  Tier: activityTypes.tier,
} as const satisfies Partial<Record<ActivityFilter, string>>;

const isType = (name: string): name is keyof typeof activityTypeLabels =>
  Object.hasOwn(activityTypeLabels, name);

export const getSelectedTypes = (filters: ActivityFilters = {}) =>
  Object.keys(filters)
    .filter((name) => filters[name])
    .filter(isType);
