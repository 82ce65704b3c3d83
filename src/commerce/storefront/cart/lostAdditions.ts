import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import type { CartLineUpdateInput } from '@framework/storefront-api/schema.generated';
import { perSession } from '@/core/session/session';
import { type Addition, findSurplus } from './bagLines';

/** Additions of which nobody has heard yet: more may have got in than the shopper has asked for. */
const getLost = perSession(() => new Map<string, Addition>());

/** Pieces from another tab can't be told from those that got in too often, so all of them stay. */
export const forgetAllLost = (): void => getLost().clear();

/** Of what is put in or counted anew, the shopper knows how many there are. */
export function forgetLost(variantIds: readonly string[]): void {
  const lost = getLost();
  for (const [name, { lines }] of lost) {
    if (lines.some(({ merchandiseId }) => variantIds.includes(merchandiseId))) lost.delete(name);
  }
}

/** The next press goes by the same name as long as it asks what became of the last one. */
export function noteLost(name: string, addition: Addition): void {
  if (getLost().has(name)) return;
  forgetLost(addition.lines.map(({ merchandiseId }) => merchandiseId));
  getLost().set(name, addition);
}

export const findLostSurplus = (cart: CartApiObjectFragment): CartLineUpdateInput[] =>
  [...getLost().values()].flatMap((addition) => findSurplus(cart, addition));
