import { perSession } from '@/core/session/session';

type Line = { productId: string; quantity: number };

/** The quantity of each variant in the bag when the shopper last saw it. */
const getSeen = perSession(() => new Map<string, number>());

export function noteSeen({ items }: { items: readonly Line[] }): void {
  const seen = getSeen();
  seen.clear();
  for (const { productId, quantity } of items) seen.set(productId, (seen.get(productId) ?? 0) + quantity);
}

export const countSeen = (variantIds: readonly string[]): number =>
  variantIds.reduce((sum, id) => sum + (getSeen().get(id) ?? 0), 0);
