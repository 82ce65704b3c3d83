import { achievements } from '@services/seed/data/loyalty.data';
import { getActivities, isOfType } from './activities';
import type { RequestContext } from './context';
import { momentRows } from './data/moments.data';
import { offerRows } from './data/offers.data';
import { storeRows } from './data/stores.data';
import { achievementNode, isAchieved } from './nodes/achievement';
import { customerNode } from './nodes/customer';
import { drawingNode, drawings, entryNode, getEnd, getEntries, getStart } from './nodes/drawing';
import { distanceTo, isNear, momentNode } from './nodes/moment';
import { getOffers, getStatus, offerNode } from './nodes/offer';
import { getOrders, orderNode } from './nodes/order';
import { storeNode } from './nodes/store';
import { refuse } from './refuse';
import { type ConnectionArguments, toConnection } from './toConnection';

function requireFound<T>(item: T | undefined): T {
  if (item === undefined) throw refuse('RECORD_NOT_FOUND', 'Record Not Found');
  return item;
}

type IdArgument = { id: string };

type OfferFilter = {
  offerType?: readonly string[] | null;
  purchaseable?: boolean | null;
  sortKey?: 'MANUAL' | null;
  status?: string | null;
};

type Bounds = Partial<Record<'maxEndAt' | 'maxStartAt' | 'minEndAt' | 'minStartAt', string | null>>;

const isWithin = (date: string, min: string | null | undefined, max: string | null | undefined) =>
  (!min || Date.parse(date) >= Date.parse(min)) && (!max || Date.parse(date) <= Date.parse(max));

/** The schema's queries, for a signed-in customer. */
export const createQueries = (context: RequestContext) => ({
  currentCustomer: () => customerNode(context),

  customerOffer: ({ id }: IdArgument) =>
    offerNode(context, requireFound(offerRows.find((row) => row.id === id))),
  customerOffers({ offerType, purchaseable, sortKey, status, ...page }: OfferFilter & ConnectionArguments) {
    const offers = getOffers(context).filter(
      (row) =>
        (!offerType || offerType.includes(row.kind)) &&
        (purchaseable == null || purchaseable === (row.isPurchaseable ?? false)) &&
        (!status || status === getStatus(context, row)),
    );
    // The rows are already sorted as for "MANUAL"; without a sort key, the oldest offers come first.
    if (!sortKey) offers.sort((a, b) => a.created - b.created);
    return toConnection(offers, (row) => offerNode(context, row), page);
  },

  order({ id, shopifyId }: { id?: string | null; shopifyId?: string | null }) {
    const order = getOrders(context).find((candidate) =>
      shopifyId ? candidate.shopifyId === shopifyId : candidate.id === id,
    );
    const node = orderNode(context, requireFound(order));
    // The back-end has no lines of orders from the drawings store.
    return order?.isWon ? { ...node, lineItems: null } : node;
  },
  // The orders are stored newest first, but the back-end returns the oldest first.
  orders: (page: ConnectionArguments) =>
    toConnection(getOrders(context).toReversed(), (order) => orderNode(context, order), page),

  drawing: ({ id }: IdArgument) =>
    drawingNode(context, requireFound(drawings.find((drawing) => drawing.id === id))),
  drawings({ maxEndAt, maxStartAt, minEndAt, minStartAt, ...page }: Bounds & ConnectionArguments) {
    const drawingsInRange = drawings.filter(
      (drawing) =>
        isWithin(getStart(drawing), minStartAt, maxStartAt) &&
        isWithin(getEnd(context, drawing), minEndAt, maxEndAt),
    );
    return toConnection(drawingsInRange, (drawing) => drawingNode(context, drawing), page);
  },
  drawingEntries(page: ConnectionArguments) {
    const entries = getEntries(context).flatMap((entry) => {
      const drawing = drawings.find(({ number }) => number === entry.drawing);
      return drawing
        ? { id: entry.id, createdAt: entry.createdAt, node: entryNode(context, drawing, entry) }
        : [];
    });
    const oldestFirst = entries.toSorted((a, b) => a.createdAt.localeCompare(b.createdAt));
    return toConnection(oldestFirst, ({ node }) => node, page);
  },
  stores: (page: ConnectionArguments) => toConnection(storeRows, storeNode, page),

  moment: ({ id }: IdArgument) =>
    momentNode(context, requireFound(momentRows.find((moment) => moment.id === id))),
  moments({ near, ...page }: ConnectionArguments & { near?: boolean | null }) {
    const moments = momentRows
      .filter((moment) => near === false || isNear(context, moment))
      .toSorted((a, b) => (distanceTo(context, a) ?? 0) - (distanceTo(context, b) ?? 0));
    return toConnection(moments, (moment) => momentNode(context, moment), page);
  },

  achievement({ id }: IdArgument) {
    const achievement = achievements.find(({ handle }) => handle === id);
    return achievement ? achievementNode(context, achievement) : null;
  },
  achievements({ filterKey, ...page }: ConnectionArguments & { filterKey?: string | null }) {
    const selected = achievements.filter(
      (achievement) => !filterKey || isAchieved(context, achievement) === (filterKey === 'ACHIEVED'),
    );
    return toConnection(selected, (achievement) => achievementNode(context, achievement), page);
  },

  activities({ activityType, ...page }: ConnectionArguments & { activityType?: readonly string[] | null }) {
    const activities = getActivities(context).filter(
      (activity) => !activityType?.length || isOfType(activity, activityType),
    );
    return toConnection(activities.toReversed(), (activity) => activity, page);
  },
});
