import type { DrawingReduced } from '@/records/loyalty/records.generated';
import { type DrawingsPage, type MyDrawingsPage, mapDrawings, mapMyDrawings } from './pages';

const withVariants = ({ product, ...drawing }: DrawingReduced): DrawingReduced => ({
  ...drawing,
  product: product && { ...product, variants: { nodes: product.variants?.nodes ?? [] } },
});

/** An answer without the list is a failure, not an empty list. */
const missing = () => new Error('The back-end gives no list of drawings.');

export function convertDrawingsResponse(page: DrawingsPage | undefined): DrawingsPage {
  if (!page?.drawings.edges) throw missing();
  return mapDrawings(page, withVariants);
}

export function convertMyDrawingsResponse(page: MyDrawingsPage | undefined): MyDrawingsPage {
  if (!page?.drawingEntries.edges) throw missing();
  return mapMyDrawings(page, withVariants);
}
