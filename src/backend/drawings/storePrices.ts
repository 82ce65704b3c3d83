import type { DrawingReduced } from '@/backend/records/records.generated';
import type { Dispatch } from '@/core/store/actionTypes';
import { decodeId } from '@/core/utilities/ids';
import { getDrawingProductsPrices } from './thunks';

type Change = (drawing: DrawingReduced) => DrawingReduced;

/** The drawings store knows what a product costs here and now; without its prices, the back-end's stay. */
export async function createStorePricing(
  dispatch: Dispatch,
  drawings: readonly (DrawingReduced | null | undefined)[],
): Promise<Change> {
  const ids = drawings.flatMap((drawing) => decodeId(drawing?.product?.id) ?? []);
  const prices = ids.length ? await getDrawingProductsPrices(dispatch, ids) : undefined;
  return (drawing) => {
    const { product } = drawing;
    const price = product && prices?.[decodeId(product.id) ?? product.id];
    if (!price) return drawing;
    const nodes = product.variants?.nodes?.map((variant) => ({ ...variant, price }));
    return { ...drawing, product: { ...product, variants: { nodes: nodes ?? [] } } };
  };
}
