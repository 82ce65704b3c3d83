import { achievements, tiers } from '@services/seed/data/loyalty.data';
import { getTitle } from '@services/seed/descriptions';
import { getImage } from '@services/seed/images';
import { localize } from '@services/seed/localizedText';
import { getId } from '@services/storefront/store';
import { imageAt, type RequestContext } from './context';
import { momentRows } from './data/moments.data';
import type { OfferRow } from './data/offers.data';
import { dateFromToday } from './days';
import { findReferencedProduct } from './members';
import { achievedAt, isAchieved } from './nodes/achievement';
import { drawings } from './nodes/drawing';
import { getOffers } from './nodes/offer';
import { getOrders, getPoints } from './nodes/order';
import { encode } from './nodes/product';

type Activity = {
  id: string;
  eventAt: string;
  eventType: string;
  source: { __typename: string; id: string };
  title?: string | null;
  description?: string;
  loyaltyPoints?: number;
  mobileAppResourceId?: string;
  primaryImageUrl?: string;
  secondaryImageUrls?: readonly (string | undefined)[];
};

const linkedEventTypes: Readonly<Record<Exclude<OfferRow['kind'], 'LoyaltyCard'>, string>> = {
  CleanOut: 'CLEAN_OUT_LINKED',
  EarlyAccess: 'EARLY_ACCESS_LINKED',
  ExclusiveAccess: 'EXCLUSIVE_ACCESS_LINKED',
  ExclusiveContent: 'EXCLUSIVE_CONTENT_LINKED',
  FreeForm: 'FREE_FORM_LINKED',
  Gift: 'GIFT_LINKED',
  Icon: 'ICON_LINKED',
  Workshop: 'WORKSHOP_LINKED',
};

function offerActivities(context: RequestContext): Activity[] {
  const { member, shop } = context;
  return getOffers(context).flatMap((row) => {
    // Offers from before the member joined do not appear.
    if (row.kind === 'LoyaltyCard' || -row.created > member.enrolledDaysAgo) return [];
    const product = row.kind === 'Gift' ? findReferencedProduct(row.product) : undefined;
    return {
      id: `offer-${row.id}`,
      eventAt: (row.code && member.redeemed.get(row.code)) || dateFromToday(row.created, 9),
      eventType: linkedEventTypes[row.kind],
      source: { __typename: 'CustomerOffer', id: row.id, kind: row.kind },
      title: localize(context, row.title),
      description: row.kind === 'Icon' ? row.key : row.description && localize(context, row.description),
      mobileAppResourceId: product ? encode(getId(shop, 'Product', product.number)) : row.id,
      primaryImageUrl: row.picture && imageAt(row.picture),
    };
  });
}

const outcomeEvents = {
  REGISTERED: [],
  WON: ['DRAWING_ENTRY_WON'],
  LOST: ['DRAWING_ENTRY_LOST'],
  COLLECTED: ['DRAWING_ENTRY_WON', 'DRAWING_ENTRY_RESULT'],
} as const;

function entryActivities(context: RequestContext): Activity[] {
  return context.member.entries.flatMap((entry) => {
    const drawing = drawings.find(({ number }) => number === entry.drawing);
    if (!drawing) return [];
    const events = ['DRAWING_ENTRY_ENTERED', ...outcomeEvents[entry.status]];
    return events.map((eventType, index) => ({
      id: `entry-${entry.id}-${index}`,
      eventAt:
        index === 0
          ? dateFromToday(Math.min(drawing.from, 0), 12)
          : dateFromToday(drawing.to + index * 2 - 1, 13),
      eventType,
      source: { __typename: 'DrawingEntry', id: entry.id },
      title: getTitle(drawing.product, context.language),
      mobileAppResourceId: drawing.id,
      primaryImageUrl: getImage(drawing.product),
    }));
  });
}

const orderActivities = (context: RequestContext): Activity[] =>
  getOrders(context).map((order) => ({
    id: `order-${order.id}`,
    eventAt: dateFromToday(-order.ageInDays, 14),
    eventType: 'ORDER_CREATED',
    source: { __typename: 'Order', id: order.id },
    title: order.store ? localize(context, ['In-Store Purchase', '店舗でのお買い物']) : null,
    loyaltyPoints: getPoints(order),
    mobileAppResourceId: order.id,
    secondaryImageUrls: order.lines.map(({ product }) => getImage(product)),
  }));

const momentActivities = (context: RequestContext): Activity[] =>
  momentRows.flatMap(({ id, pictures, points, title }) => {
    const eventAt = context.member.moments.get(id);
    if (!eventAt) return [];
    return {
      id: `moment-${id}`,
      eventAt,
      eventType: 'MOMENT_REDEEMED',
      source: { __typename: 'Moment', id },
      title: localize(context, title),
      loyaltyPoints: points,
      mobileAppResourceId: id,
      primaryImageUrl: imageAt(pictures[0]),
    };
  });

const achievementActivities = (context: RequestContext): Activity[] =>
  achievements
    .filter((achievement) => isAchieved(context, achievement))
    .map((achievement) => ({
      id: achievement.handle,
      eventAt: achievedAt(context, achievement),
      eventType: 'ACHIEVEMENT_ACHIEVED',
      source: { __typename: 'Achievement', id: achievement.handle },
      title: localize(context, achievement.name),
      description: localize(context, achievement.about),
      loyaltyPoints: achievement.points,
    }));

/** Returns points for a birthday, manual corrections of the points, and the tiers that the member has reached. */
function pointActivities(context: RequestContext): Activity[] {
  const { member } = context;
  const points = (id: string, ago: number, rest: Partial<Activity>): Activity[] =>
    ago > member.enrolledDaysAgo
      ? []
      : [
          {
            id,
            eventAt: dateFromToday(-ago, 8),
            eventType: 'POINT_ADJUSTMENT',
            source: { __typename: 'LoyaltyPoint', id },
            ...rest,
          },
        ];
  const reachedTiers = tiers.filter(({ points: needed }) => needed && member.points >= needed);
  return [
    ...(member.birthdate
      ? points('birthday', 158, { eventType: 'POINT_BIRTHDATE', loyaltyPoints: 100 })
      : []),
    ...points('courtesy', 57, {
      title: localize(context, ['With Our Apologies', 'お詫びの印に']),
      description: localize(context, [
        'Your parcel took the scenic route.',
        'お荷物が寄り道をしてしまいました。',
      ]),
      loyaltyPoints: 50,
    }),
    ...points('correction', 49, {
      title: localize(context, ['Correction', 'ポイントの修正']),
      description: localize(context, ['Points of a returned item.', '返品された商品のポイントです。']),
      loyaltyPoints: -35,
    }),
    ...reachedTiers.flatMap(({ handle, main, name }, index) =>
      points(handle, Math.round(member.enrolledDaysAgo / (index * 2 + 2)), {
        eventType: 'TIER_UPDATED',
        source: { __typename: 'Tier', id: handle },
        title: localize(context, name),
        description: main,
      }),
    ),
  ];
}

/** Returns the member's points history, newest first. It combines orders, offers, moments and so on. */
export const getActivities = (context: RequestContext): Activity[] =>
  [
    offerActivities,
    entryActivities,
    orderActivities,
    momentActivities,
    achievementActivities,
    pointActivities,
  ]
    .flatMap((getGroup) => getGroup(context))
    .toSorted((a, b) => b.eventAt.localeCompare(a.eventAt) || a.id.localeCompare(b.id));

/** Returns whether an activity has one of the given types: the type of its source or, for offers, the kind of offer. */
export const isOfType = ({ source }: Activity, types: readonly string[]): boolean =>
  types.includes(source.__typename) || ('kind' in source && types.includes(String(source.kind)));
