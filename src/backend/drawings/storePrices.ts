import { decodeId } from '@framework/storefront-api/ids';
import { getAppStore } from '@/backend/client/appStore';
import type { DrawingReduced, Money } from '@/records/loyalty/records.generated';
import { getDrawingProductsPrices } from './thunks';

type Raffled = { product: { id: string } | null };

/** The drawings store knows what a product costs here and now; without its prices, the back-end's stay. */
export async function readStorePrices(
  drawings: readonly (Raffled | null | undefined)[],
): Promise<(drawing: Raffled) => Money | undefined> {
  const ids = drawings.flatMap((drawing) => decodeId(drawing?.product?.id) ?? []);
  const store = getAppStore();
  const prices = store && ids.length ? await getDrawingProductsPrices(store.dispatch, ids) : undefined;
  return ({ product }) => (product ? prices?.[decodeId(product.id)] : undefined);
}

/** Gives the drawings of a list the store's prices. */
export async function createStorePricing(
  drawings: readonly (DrawingReduced | null | undefined)[],
): Promise<(drawing: DrawingReduced) => DrawingReduced> {
  const findPrice = await readStorePrices(drawings);
  return (drawing) => {
    const { product } = drawing;
    const price = findPrice(drawing);
    if (!product || !price) return drawing;
    const nodes = product.variants?.nodes?.map((variant) => ({ ...variant, price }));
    return { ...drawing, product: { ...product, variants: { nodes: nodes ?? [] } } };
  };
}
