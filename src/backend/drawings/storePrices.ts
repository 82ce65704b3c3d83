import { decodeId } from '@framework/storefront-api/ids';
import { getAppStore } from '@/backend/client/appStore';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { logError } from '@/core/logging/console';
import { withTimeout } from '@/core/utilities/timing';
import type { DrawingReduced, Money } from '@/records/loyalty/records.generated';
import { getDrawingProductsPrices } from './thunks';

/** How long drawings wait for their store, without which they can be shown, entered and won. */
const PATIENCE_MS = 5 * ONE_SECOND_IN_MS;

/** Gives what the drawings store answers; nothing if it fails or takes long. */
export const unlessBusy = <T>(answer: Promise<T>) =>
  withTimeout(answer, PATIENCE_MS, 'The drawings store takes long.').catch(logError);

type DrawnProduct = { product: { id: string } | null };

/**
 * Reads prices from the drawings store, in the shopper's currency: those of sizes by the variant's id, and the lowest of a
 * product by its own. Without them, the back-end's prices stay.
 */
export async function readStorePrices(
  drawings: readonly (DrawnProduct | null | undefined)[],
): Promise<(id: string) => Money | undefined> {
  const ids = drawings.flatMap((drawing) => decodeId(drawing?.product?.id) ?? []);
  const store = getAppStore();
  const prices =
    store && ids.length ? await unlessBusy(getDrawingProductsPrices(store.dispatch, ids)) : undefined;
  return (id) => prices?.[decodeId(id)];
}

/** Gives a function that puts the store's lowest price into a drawing of the list, which does not name its sizes. */
export async function createStorePricing(
  drawings: readonly (DrawingReduced | null | undefined)[],
): Promise<(drawing: DrawingReduced) => DrawingReduced> {
  const findPrice = await readStorePrices(drawings);
  return (drawing) => {
    const { product } = drawing;
    const price = product && findPrice(product.id);
    if (!product || !price) return drawing;
    const nodes = product.variants?.nodes?.map((variant) => ({ ...variant, price }));
    return { ...drawing, product: { ...product, variants: { nodes: nodes ?? [] } } };
  };
}
