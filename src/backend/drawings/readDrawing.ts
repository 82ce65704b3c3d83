import { drawingsShopifyDataSourcePromise } from '@/commerce/storefront/freshDataSources';
import type { EnteredDrawing } from '@/records/loyalty/drawings';
import type { DrawingEntry } from '@/records/loyalty/records.generated';
import { variant } from './conversions';
import { drawingDataSourcePromise } from './drawingDataSource';

const convertEntry = (entry: DrawingEntry): EnteredDrawing => ({
  ...entry,
  variant: entry.variant && variant(entry.variant),
});

/** A drawing in full, with what only the drawings store knows of its product. Without a product there is none. */
export async function readDrawing(id: string) {
  const [source, shop] = [await drawingDataSourcePromise, await drawingsShopifyDataSourcePromise()];
  const { data: drawing } = await source.getDrawing(id);
  if (!drawing?.product) return undefined;
  const { drawingEntry, product } = drawing;
  return {
    ...drawing,
    drawingEntry: drawingEntry && convertEntry(drawingEntry),
    product: {
      ...product,
      tags: await shop.fetchDrawingProductTags(product.id),
      variants: { nodes: product.variants?.nodes?.map(variant) ?? [] },
    },
  };
}

export type DrawingDetails = NonNullable<Awaited<ReturnType<typeof readDrawing>>>;
