import { drawingsShopifyDataSourcePromise } from '@/commerce/storefront/freshDataSources';
import { DRAWING_ENTRY_STATUS } from '@/core/enums/drawings';
import type { EnteredDrawing } from '@/records/loyalty/drawings';
import type { DrawingEntry } from '@/records/loyalty/records.generated';
import { variant } from './conversions';
import { drawingDataSourcePromise } from './drawingDataSource';
import { readJustEntered } from './enteredDrawings';

/** Stands for an entry that the back-end doesn't list yet. */
const justEntered: EnteredDrawing = { id: '', status: DRAWING_ENTRY_STATUS.registered };

const convertEntry = (entry: DrawingEntry): EnteredDrawing => ({
  ...entry,
  variant: entry.variant && variant(entry.variant),
});

/** A drawing in full, with what only the drawings store knows of its product, and with the customer's entry. */
export async function readDrawing(id: string) {
  const [source, shop] = [await drawingDataSourcePromise, await drawingsShopifyDataSourcePromise()];
  const { data: drawing } = await source.getDrawing(id);
  if (!drawing) return undefined;
  const { drawingEntry, product } = drawing;
  const isJustEntered = (await readJustEntered())(drawing);
  const placeholder = isJustEntered ? justEntered : null;
  return {
    ...drawing,
    drawingEntry: drawingEntry ? convertEntry(drawingEntry) : placeholder,
    product: product && {
      ...product,
      tags: await shop.fetchDrawingProductTags(product.id),
      variants: { nodes: product.variants?.nodes?.map(variant) ?? [] },
    },
  };
}

export type DrawingDetails = NonNullable<Awaited<ReturnType<typeof readDrawing>>>;
