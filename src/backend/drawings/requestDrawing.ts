import { requestVosk } from '@/backend/client/requestVosk';
import { fetchDrawingProductTags } from '@/commerce/storefront/drawingsStore';
import type { PartialDrawingEntry } from '@/records/loyalty/drawings';
import type { VoskVariant } from '@/records/loyalty/records.generated';
import { cleanDrawing, normalizeVariant } from './conversions';
import * as documents from './drawings.documents';
import { fetchStorePrices, withStoreTimeout } from './storePrices';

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
