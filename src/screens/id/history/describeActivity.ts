import { i18n, keys } from '@/i18n/i18n';
import type { UserActivity } from '@/records/loyalty/records.generated';

const { defaultTitle, descriptions } = keys.id_v2.loyalty.activities;

const defaultTitles: Partial<Record<string, string>> = {
  ACHIEVEMENT_ACHIEVED: defaultTitle.achievement,
  ORDER_CREATED: defaultTitle.order,
  POINT_ADJUSTMENT: defaultTitle.birthday,
  POINT_BIRTHDATE: defaultTitle.birthday,
};

export const getActivityTitle = ({ eventType, title }: UserActivity): string => {
  const fallback = defaultTitles[eventType ?? ''];
  return title || (fallback ? i18n.string(fallback) : '');
};

const isDrawingEvent = ({ eventType }: UserActivity): boolean =>
  Boolean(eventType?.includes('DRAWING_ENTRY'));

/** Create a description from the title, for activity types without a usable one. */
const fallbackDescriptions: Partial<Record<string, (title: string) => string>> = {
  DRAWING_ENTRY_ENTERED: (title) => i18n.string(descriptions.entered, { description: title }),
  DRAWING_ENTRY_LOST: (title) => i18n.string(descriptions.lost, { description: title }),
  DRAWING_ENTRY_WON: (title) => i18n.string(descriptions.won, { description: title }),
  ICON_LINKED: (icon) => i18n.string(descriptions.unlockedIcon, { icon }),
  MOMENT_REDEEMED: (title) => i18n.string(descriptions.checkedInto, { description: title }),
  TIER_UPDATED: (tier) => i18n.string(descriptions.tierChanged, { tier }),
};

const describeResult = (title: string) => i18n.string(descriptions.collected, { description: title });

/** Returns the back-end's description, or a generated text: for tiers and icons the description is a color or a key. */
export function getActivityText(activity: UserActivity): string {
  const { description, eventType, title } = activity;
  const isText = eventType !== 'TIER_UPDATED' && eventType !== 'ICON_LINKED';
  if (description && isText) return description;
  if (eventType === 'POINT_BIRTHDATE') return i18n.string(descriptions.birthday);
  const describe =
    fallbackDescriptions[eventType ?? ''] ?? (isDrawingEvent(activity) ? describeResult : undefined);
  return title && describe ? describe(title) : '';
}

const BIRTHDAY_COLOR = '#b37e75';
const HEX_COLOR = /^#[\da-f]{6}$/i;

/** Returns the color of an activity's card. Undefined for most cards, which are black. */
export function getActivityColor({ description, eventType }: UserActivity): string | undefined {
  if (eventType === 'POINT_BIRTHDATE') return BIRTHDAY_COLOR;
  return eventType === 'TIER_UPDATED' && description && HEX_COLOR.test(description) ? description : undefined;
}

/** Whether an activity's image is next to the text instead of behind it. */
export const hasThumbnail = (activity: UserActivity): boolean =>
  isDrawingEvent(activity) ||
  ['GIFT_LINKED', 'ICON_LINKED', 'TIER_UPDATED'].includes(activity.eventType ?? '');
