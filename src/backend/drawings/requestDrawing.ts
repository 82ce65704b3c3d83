import Big from 'big.js';
import { requestVosk } from '@/backend/client/requestVosk';
import { fetchDrawingProductTags } from '@/commerce/storefront/drawingsStore';
import { defaultCurrency } from '@/core/utilities/money';
import { cleanText } from '@/core/utilities/text';
import type { PartialDrawingEntry } from '@/records/loyalty/drawings';
import type { Money, VoskVariant } from '@/records/loyalty/records.generated';
import * as documents from './drawings.documents';
import { fetchStorePrices, withStoreTimeout } from './storePrices';

type Titled = { title: string | null };

const cleanTitle = <P extends Titled>(record: P): P => ({
  ...record,
  title: record.title && cleanText(record.title),
});

export const cleanDrawing = <D extends Titled & { product: Titled | null }>(record: D): D => ({
  ...cleanTitle(record),
  product: record.product && cleanTitle(record.product),
});

/** Removes zeros at the end of a fraction. Without an amount there is no price. */
const normalizePrice = (price: Money | null): Money | null =>
  price?.amount
    ? { amount: new Big(price.amount).toFixed(), currencyCode: price.currencyCode || defaultCurrency }
    : null;

const normalizeVariant = (record: VoskVariant): VoskVariant => ({
  ...cleanTitle(record),
  price: normalizePrice(record.price),
});

/**
 * Loads a drawing with all details, and with its product's tags and prices from the drawings store. Returns undefined
 * for a drawing without a product. `send` wraps the request to the back-end, for example to repeat it if it hangs.
 */
export async function requestDrawing(id: string, send = <T>(read: () => Promise<T>): Promise<T> => read()) {
  const response = await send(() => requestVosk(documents.drawingQuery, { id }));
  const drawing = response?.drawing && cleanDrawing(response.drawing);
  if (!drawing?.product) return undefined;
  const { drawingEntry: entry, product } = drawing;
  const [tags, findPrice] = await Promise.all([
    // The tags only describe how shoes fit.
    withStoreTimeout(fetchDrawingProductTags(product.id)),
    fetchStorePrices([drawing]),
  ]);
  const convert = (record: VoskVariant) =>
    normalizeVariant({ ...record, price: findPrice(record.id, record.price) });
  const drawingEntry: PartialDrawingEntry | null = entry && {
    ...entry,
    variant: entry.variant && convert(entry.variant),
  };
  return {
    ...drawing,
    drawingEntry,
    product: {
      ...product,
      tags: tags ?? [],
      variants: { nodes: product.variants?.nodes?.map(convert) ?? [] },
    },
  };
}

export type DrawingDetails = NonNullable<Awaited<ReturnType<typeof requestDrawing>>>;
