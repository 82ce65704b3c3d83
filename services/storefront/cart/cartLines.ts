/*
 * Adds, changes and removes the lines of a cart, and holds them to each product's limits and
 * stock. `addLines` and `updateLines` go through the requested items in order and pass the lines
 * left by one item on to the next, so a later item sees what an earlier one did. An added or
 * changed line goes through `applyLimits`, which refuses it or lowers its quantity. The arrays
 * passed in are not altered: a refusal is thrown as a `CartRefusal` and leaves the caller's lines
 * as they were, while a reduction is reported by a push to the shared `warnings`.
 */
import { randomUUID } from 'node:crypto';
import { getTitle } from '@services/seed/descriptions';
import { isForSale, isPreOrder } from '@services/seed/variants';
import type { CartLineInput, CartLineUpdateInput } from '@shopify/hydrogen-react/storefront-api-types';
import type { RequestContext } from '../context';
import { findVariant } from '../nodes/product';
import { readId } from '../store';
import { type CartLine, CartRefusal, toAttributes, type Warning } from './cart';

/** Tags that limit the quantity of a product in one cart. */
const limits: readonly (readonly [tag: string, maxQuantity: number])[] = [
  ['limit-quantity', 1],
  ['limit-quantity-two', 2],
];

/**
 * Attributes are compared as JSON text, so their order counts: the same two attributes in another
 * order make a separate line.
 */
const isSameLine = (first: Omit<CartLine, 'id' | 'quantity'>, second: Omit<CartLine, 'id' | 'quantity'>) =>
  first.variant === second.variant &&
  first.sellingPlanId === second.sellingPlanId &&
  JSON.stringify(first.attributes) === JSON.stringify(second.attributes);

type FoundVariant = NonNullable<ReturnType<typeof findVariant>>;

const getName = ({ language }: RequestContext, { product, variant }: FoundVariant) =>
  `${getTitle(product, language)} - ${variant.size}`;

/** Reduces a line's quantity to the stock, with a warning. Sold-out lines stay, with a quantity of 0. */
function limitToStock(
  context: RequestContext,
  foundVariant: FoundVariant,
  line: CartLine,
  warnings: Warning[],
): CartLine {
  const { product, variant } = foundVariant;
  // This check comes before the one for pre-orders, so a pre-order product that isn't for sale
  // also ends at 0.
  if (!isForSale(product, variant)) {
    warnings.push({
      code: 'MERCHANDISE_OUT_OF_STOCK',
      target: line.id,
      message: `The product '${getName(context, foundVariant)}' is already sold out.`,
    });
    return { ...line, quantity: 0 };
  }
  // With a stock of 3, a quantity of 5 becomes 3 and a quantity of 2 is kept. Pre-orders skip the
  // comparison. Quantities are only lowered here, so a line that was reduced doesn't grow again
  // when stock returns.
  if (line.quantity <= variant.stock || isPreOrder(product)) return line;
  warnings.push({
    code: 'MERCHANDISE_NOT_ENOUGH_STOCK',
    target: line.id,
    message: `Only ${variant.stock} items were added to your cart due to availability.`,
  });
  return { ...line, quantity: variant.stock };
}

/** Compares lines with the stock, which other shoppers may have bought. */
export const limitAllToStock = (
  context: RequestContext,
  lines: readonly CartLine[],
  warnings: Warning[],
): CartLine[] =>
  lines.map((line) => {
    const foundVariant = findVariant(context, line.variant);
    // A line whose variant isn't found is kept as it is, whereas `applyLimits` refuses such a
    // line.
    return foundVariant ? limitToStock(context, foundVariant, line, warnings) : line;
  });

/** Refuses a changed line if its product isn't sold or exceeds a limit. Otherwise reduces its quantity to the stock. */
function applyLimits(
  context: RequestContext,
  lines: readonly CartLine[],
  changed: CartLine,
  lineIndex: string,
  warnings: Warning[],
): readonly CartLine[] {
  const foundVariant = findVariant(context, changed.variant);
  if (!foundVariant) {
    throw new CartRefusal(
      'The merchandise cannot be purchased.',
      ['lines', lineIndex],
      'MERCHANDISE_NOT_APPLICABLE',
    );
  }
  const { product } = foundVariant;
  // A product with both tags gets the limit of the first entry, 1. Without a matching tag,
  // `maxQuantity` is undefined and its check is skipped.
  const [, maxQuantity] = limits.find(([tag]) => product.tags.includes(tag)) ?? [];
  const rule = context.store.changes.limits?.[product.handle];
  // Limits count a product across its variants, so `lines` must already contain `changed`. The
  // count uses the requested quantity, before it is reduced to the stock: with a limit of 2, one
  // item in M and a request for two in L make 3, which is refused even if only one L is left.
  const sameProductLines = lines.filter((line) => findVariant(context, line.variant)?.product === product);
  const count = sameProductLines.reduce((sum, { quantity }) => sum + quantity, 0);
  if (maxQuantity !== undefined && count > maxQuantity) {
    const message = `The product '${getName(context, foundVariant)}' has a quantity limit of ${maxQuantity}.`;
    throw new CartRefusal(message, ['lines', lineIndex, 'quantity']);
  }
  if (rule && count > rule.most)
    throw new CartRefusal(rule.message, ['lines', lineIndex, 'quantity'], rule.code);
  // The line is found by identity, so callers must pass the same object as `changed` that they put
  // into `lines`.
  return lines.map((line) => (line === changed ? limitToStock(context, foundVariant, line, warnings) : line));
}

/**
 * The type is checked as well as the number, because an id of another kind can also be read.
 */
function readVariant({ store }: RequestContext, id: string, lineIndex: string): number {
  const { number, type } = readId(store, id) ?? {};
  if (number !== undefined && type === 'ProductVariant') return number;
  throw new CartRefusal(`The merchandise with id ${id} does not exist.`, [
    'lines',
    lineIndex,
    'merchandiseId',
  ]);
}

function readPlan({ store }: RequestContext, id: string, lineIndex: string): string {
  if (readId(store, id)?.type === 'SellingPlan') return id;
  throw new CartRefusal(`The selling plan with id ${id} does not exist.`, [
    'lines',
    lineIndex,
    'sellingPlanId',
  ]);
}

function checkQuantity(quantity: number, lineIndex: string): void {
  // An omitted quantity has been replaced before this call, and `updateLines` has already handled
  // a 0 that means removal.
  if (quantity < 1)
    throw new CartRefusal('Quantity must be greater than 0.', ['lines', lineIndex, 'quantity'], 'LESS_THAN');
}

export function addLines(
  context: RequestContext,
  lines: readonly CartLine[],
  added: readonly CartLineInput[],
  warnings: Warning[],
): readonly CartLine[] {
  let current = lines;
  for (const [index, { merchandiseId, quantity, attributes, sellingPlanId }] of added.entries()) {
    const lineIndex = String(index);
    const variant = readVariant(context, merchandiseId, lineIndex);
    const count = quantity ?? 1;
    checkQuantity(count, lineIndex);
    const newLine = {
      variant,
      attributes: toAttributes(attributes),
      ...(sellingPlanId && { sellingPlanId: readPlan(context, sellingPlanId, lineIndex) }),
    };
    // Searches `current` rather than `lines`, so that the same item given twice in one request is
    // merged: 1 and 1 become one line with 2.
    const existing = current.find((line) => isSameLine(line, newLine));
    const line = existing
      ? { ...existing, quantity: existing.quantity + count }
      : { id: `gid://shopify/CartLine/${randomUUID()}`, quantity: count, ...newLine };
    // A merged line keeps its id and its place, while a new one goes to the front.
    const next = existing
      ? current.map((candidate) => (candidate === existing ? line : candidate))
      : [line, ...current];
    current = applyLimits(context, next, line, lineIndex, warnings);
  }
  return current;
}

export function updateLines(
  context: RequestContext,
  lines: readonly CartLine[],
  updates: readonly CartLineUpdateInput[],
  warnings: Warning[],
): readonly CartLine[] {
  return updates.reduce((current, update, index) => {
    const lineIndex = String(index);
    const existing = current.find(({ id }) => id === update.id);
    if (!existing)
      throw new CartRefusal(
        `The merchandise line with id ${update.id} does not exist.`,
        ['lines', lineIndex, 'id'],
        'INVALID_MERCHANDISE_LINE',
      );
    // A quantity of 0 removes the line. This must come before `checkQuantity`, which would refuse
    // it.
    if (update.quantity === 0) return current.filter((line) => line !== existing);
    // Fields that the update omits keep their values. An empty list of attributes counts as given,
    // so it replaces the old ones.
    const line: CartLine = {
      ...existing,
      quantity: update.quantity ?? existing.quantity,
      attributes: update.attributes ? toAttributes(update.attributes) : existing.attributes,
      variant: update.merchandiseId
        ? readVariant(context, update.merchandiseId, lineIndex)
        : existing.variant,
    };
    checkQuantity(line.quantity, lineIndex);
    const next = current.map((candidate) => (candidate === existing ? line : candidate));
    return applyLimits(context, next, line, lineIndex, warnings);
  }, lines);
}
