import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import type { CartLineUpdateInput } from '@framework/storefront-api/schema.generated';
import { perSession } from '@/core/session/session';
import { type Addition, findSurplus } from './bagLines';

/** Additions without an answer. A repeated request may have put in more than the shopper asked for. */
const getLost = perSession(() => new Map<string, Addition>());

/** For a change in another tab: its pieces can't be told from those that got in too often, so all of them stay. */
export const forgetAllLost = (): void => getLost().clear();

/** For variants that have been added or counted anew: the shopper knows how many of them are in the bag. */
export function forgetLost(variantIds: readonly string[]): void {
  const lost = getLost();
  for (const [name, { lines }] of lost) {
    if (lines.some(({ merchandiseId }) => variantIds.includes(merchandiseId))) lost.delete(name);
  }
}

/** Notes an addition. A second press for the same has the same name, and the bag is compared as it was before the first. */
export function noteLost(name: string, addition: Addition): void {
  if (getLost().has(name)) return;
  forgetLost(addition.lines.map(({ merchandiseId }) => merchandiseId));
  getLost().set(name, addition);
}

export const findLostSurplus = (cart: CartApiObjectFragment): CartLineUpdateInput[] =>
  [...getLost().values()].flatMap((addition) => findSurplus(cart, addition));
