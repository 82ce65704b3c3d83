import { drawingRows } from '@services/seed/data/drawings.data';
import { getTitle } from '@services/seed/descriptions';
import { localize } from '@services/seed/localizedText';
import { drawingProducts } from '@services/seed/products';
import { getVariants } from '@services/seed/variants';
import { getId } from '@services/storefront/store';
import { type RequestContext, serviceAt } from '../context';
import { dateFromToday } from '../days';
import type { Entry } from '../members';
import { encode, productNode, variantNode } from './product';
import { findStore, findStoreById, storeNode } from './store';
import { tierNode } from './tier';

/** The drawings with their products, numbered from 1. */
export const drawings = drawingRows.flatMap((row, index) => {
  const product = drawingProducts[index];
  return product ? [{ ...row, id: String(401 + index), number: index + 1, product }] : [];
});

export type Drawing = (typeof drawings)[number];

export const getStart = ({ from }: Drawing) => dateFromToday(from);
export const getEnd = ({ session }: RequestContext, { to }: Drawing) =>
  session.values.drawingsEnd ?? dateFromToday(to);

export const getEntries = ({ session, member }: RequestContext): Entry[] => [
  ...member.entries,
  ...(session.values.laterEntries ?? []).map(([drawing, status], index) => ({
    id: `8${member.id}${index}`,
    drawing,
    status,
    createdAt: dateFromToday(0),
  })),
];

const findVariant = ({ drawingStore }: RequestContext, { product }: Drawing, id: string | undefined) => {
  const variants = getVariants(product, drawingStore.region).map((variant) =>
    variantNode(drawingStore, product, variant),
  );
  return variants.find((variant) => variant.id === id) ?? variants[Math.floor(variants.length / 2)];
};

export function entryNode(context: RequestContext, drawing: Drawing, entry: Entry): object {
  const store = findStoreById(entry.storeId ?? '') ?? findStore(drawing.stores?.[0] ?? 'online');
  const isPickup = entry.status === 'WON' && store?.type === 'RETAIL';
  return {
    id: entry.id,
    drawing: () => drawingNode(context, drawing, entry),
    pickupDate: isPickup ? dateFromToday(drawing.to + 7).slice(0, 10) : null,
    pickupInstructions: isPickup
      ? localize(context, [
          'Bring the phone you entered with, and something with your name on it.',
          '応募に使ったスマートフォンと、お名前のわかるものをお持ちください。',
        ])
      : null,
    pickupTimeWindow: isPickup ? localize(context, ['12 PM – 6 PM', '12:00〜18:00']) : null,
    status: entry.status,
    store: store && storeNode(store),
    variant: findVariant(context, drawing, entry.variantId),
  };
}

const findEntry = ({ member }: RequestContext, { number }: Drawing) =>
  member.entries.find(({ drawing }) => drawing === number);

export function drawingNode(
  context: RequestContext,
  drawing: Drawing,
  entry = findEntry(context, drawing),
): object {
  const { drawingStore } = context;
  const stores = (drawing.stores ?? []).flatMap((handle) => findStore(handle) ?? []).map(storeNode);
  return {
    id: drawing.id,
    availabilityType: drawing.how,
    drawingEntry: entry ? entryNode(context, drawing, entry) : null,
    endAt: getEnd(context, drawing),
    international: drawing.isInternational ?? false,
    product: productNode(context, drawingStore, drawing.product),
    sellingPlan: drawing.how === 'IN_STORE' ? null : { id: encode(getId(drawingStore, 'SellingPlan', 1)) },
    sizeChartUrl: `${serviceAt(context, drawingStore.host)}/collections/corla/products/${drawing.product.handle}`,
    startAt: getStart(drawing),
    stores: { nodes: stores, edges: stores.map((node) => ({ cursor: encode(node.id), node })) },
    tier: tierNode(drawing.tier),
    title: getTitle(drawing.product, context.language),
  };
}
