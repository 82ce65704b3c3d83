import { decodeId } from '@framework/storefront-api/ids';
import { getAppStore } from '@/backend/client/appStore';
import type { DrawingReduced } from '@/records/loyalty/records.generated';
import { getDrawingProductsPrices } from './thunks';

type Change = (drawing: DrawingReduced) => DrawingReduced;

/** The drawings store knows what a product costs here and now; without its prices, the back-end's stay. */
export async function createStorePricing(
  drawings: readonly (DrawingReduced | null | undefined)[],
): Promise<Change> {
  const ids = drawings.flatMap((drawing) => decodeId(drawing?.product?.id) ?? []);
  const store = getAppStore();
  const prices = store && ids.length ? await getDrawingProductsPrices(store.dispatch, ids) : undefined;
  return (drawing) => {
    const { product } = drawing;
    const price = product && prices?.[decodeId(product.id)];
    if (!price) return drawing;
    const nodes = product.variants?.nodes?.map((variant) => ({ ...variant, price }));
    return { ...drawing, product: { ...product, variants: { nodes: nodes ?? [] } } };
  };
}
