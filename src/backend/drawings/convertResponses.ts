import type { DrawingReduced } from '@/records/loyalty/records.generated';
import { MissingDataError } from '@/state/query/queryResponse';
import { type DrawingsPage, type MyDrawingsPage, mapDrawings, mapMyDrawings } from './pages';

const ensureVariants = ({ product, ...drawing }: DrawingReduced): DrawingReduced => ({
  ...drawing,
  product: product && { ...product, variants: { nodes: product.variants?.nodes ?? [] } },
});

export function convertDrawingsResponse(page: DrawingsPage | undefined): DrawingsPage {
  if (!page?.drawings.edges) throw new MissingDataError();
  return mapDrawings(page, ensureVariants);
}

export function convertMyDrawingsResponse(page: MyDrawingsPage | undefined): MyDrawingsPage {
  if (!page?.drawingEntries.edges) throw new MissingDataError();
  return mapMyDrawings(page, ensureVariants);
}
