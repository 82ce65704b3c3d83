import type { CartWarning, SuccessfulCartPayload } from '@framework/commerce-datasource/cart/cartPayload';
import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import { CartWarningCode } from '@framework/storefront-api/enumerations';
import type { AttributeInput } from '@framework/storefront-api/schema.generated';
import { type RequestStamp, stampRequest } from '@/commerce/products/queries/productUpdates';
import { createStateService } from '@/core/externalState/createExternalState';
import { logError } from '@/core/logging/console';
import { duringSession, perSession } from '@/core/session/session';
import type { CartNotice, CorlaCart } from '@/records/shop/CorlaCart';
import { type BagContent, clearSlot, getBuyer, keepContent, readSlot } from './storedBags';

/** The bag as the app knows it between two answers of the shop, and what the shopper has still to be told of it. */

export type BagLine = {
  id: string;
  merchandiseId: string;
  title: string;
  quantity: number;
  attributes: AttributeInput[];
};

export const toAttributes = (
  given: readonly { key: string; value?: string | null }[] = [],
): AttributeInput[] => given.map(({ key, value }) => ({ key, value: value ?? '' }));

export const readLines = ({ lines }: CartApiObjectFragment): BagLine[] =>
  lines.edges.map(({ node: { attributes, id, merchandise, quantity } }) => ({
    attributes: toAttributes(attributes),
    id,
    merchandiseId: merchandise.id,
    title: merchandise.product.title,
    quantity,
  }));

type BagCache = {
  /** The bag in the shop's last answer, and when that was requested. The whole stamp is kept until the store has the bag. */
  last?: { cart: CartApiObjectFragment; sequence: number; stamp?: RequestStamp };
  /** False if the shop's bag may have changed since the last answer. */
  isCurrent: boolean;
  /** The sequence number of the last change. A bag that was requested earlier may lack it. */
  lastChange: number;
  /** The sequence number of the last change that was made or left pending. A reading that was requested earlier may lack it. */
  lastInvalidation: number;
  /** The bag's lines when the shopper last saw them. */
  seen: readonly BagLine[];
  /** Notices that the shopper has not seen yet, by line. */
  notices: Map<string, CartNotice>;
  /** Called with the next answer that has a bag. */
  waiting: (() => void)[];
};

const getCache = perSession(
  (): BagCache => ({
    lastChange: 0,
    lastInvalidation: 0,
    isCurrent: false,
    notices: new Map(),
    seen: [],
    waiting: [],
  }),
);

/**
 * Makes all readings stale that were requested until now, since a pending change may reach the shop at any time. The cached bag
 * is no longer used either, unless `keepsCached`.
 */
export function invalidateBag({ keepsCached = false } = {}): void {
  const cache = getCache();
  cache.lastInvalidation = stampRequest().sequence;
  cache.isCurrent &&= keepsCached;
}

/** Notes that the bag was changed by this tab or another one, or may have been, without an answer. */
export function noteBagChange(): void {
  invalidateBag();
  getCache().lastChange = getCache().lastInvalidation;
}

/** Whether the bag may have changed since a request was sent. */
export const hasChangedSince = ({ sequence }: RequestStamp): boolean =>
  sequence < getCache().lastInvalidation;

/** Counts the changes that the bag on show lacks: nobody waited for them any more, or another tab has made them. */
export const missedChanges = createStateService(0);

/** Brings the bag on show up to date. */
export const triggerCatchUp = (): void => missedChanges.setState(missedChanges.getState() + 1);

export function invalidateAndCatchUp(): void {
  noteBagChange();
  triggerCatchUp();
}

/** Waits for the next answer with a bag, whoever has asked for it. */
export const awaitNextBag = (): Promise<void> => new Promise((resolve) => getCache().waiting.push(resolve));

export const getCachedBagId = (): string | undefined => getCache().last?.cart.id;

/** The lines of the bag in the shop's last answer. */
export function getCachedLines(): BagLine[] {
  const { last } = getCache();
  return last ? readLines(last.cart) : [];
}

/** The notice for each of the shop's warnings about low stock. */
const REASONS: Readonly<Record<string, CartNotice['reason'] | undefined>> = {
  [CartWarningCode.MerchandiseNotEnoughStock]: 'notEnoughStock',
  [CartWarningCode.MerchandiseOutOfStock]: 'soldOut',
};

export const isShortage = ({ code }: CartWarning): boolean => REASONS[code] !== undefined;

/**
 * Keeps a notice for the shopper, the newest of each line. A line that is no longer in the bag gets the title under which
 * the app knew it.
 */
export function addNotice(notice: CartNotice): void {
  const title = notice.title ?? getCachedLines().find(({ id }) => id === notice.lineId)?.title;
  getCache().notices.set(notice.lineId, title ? { ...notice, title } : notice);
}

/** Gives the notices that the shopper has not seen yet, and removes them here. */
export function takeNotices(): CartNotice[] {
  const { notices } = getCache();
  const taken = [...notices.values()];
  notices.clear();
  return taken;
}

type Answer = Pick<SuccessfulCartPayload, 'cart' | 'warnings'>;

/** Notes which lines the shop has changed otherwise than it was asked. Of a late answer that isn't cached, only losses count. */
export function noteShortages({ cart, warnings }: Answer, isLate = false): void {
  const count = (lines: BagLine[], of: string) => lines.find(({ id }) => id === of)?.quantity ?? 0;
  for (const { code, message, target: lineId } of warnings) {
    const reason = REASONS[code];
    const gained = count(readLines(cart), lineId) - count(getCachedLines(), lineId);
    if (reason && (isLate ? gained < 0 : gained)) addNotice({ reason, message, lineId });
  }
}

function cacheBag(stamp: RequestStamp, answer: Answer): void {
  const { cart } = answer;
  const cache = getCache();
  noteShortages(answer);
  cache.last = { cart, sequence: stamp.sequence, stamp };
  cache.isCurrent = true;
  const codes = cart.discountCodes.map(({ code }) => code);
  keepContent(cart.id, { checkoutUrl: cart.checkoutUrl, codes, lines: readLines(cart) }).catch(logError);
  for (const resolve of cache.waiting.splice(0)) resolve();
}

/** Whether an answer is the newest: no change was made since its request, and no later request was answered. */
const isNewest = ({ sequence }: RequestStamp): boolean =>
  sequence >= Math.max(getCache().lastChange, getCache().last?.sequence ?? 0);

/** Whether a bag that was read may have changed since its request, or a later request was answered. */
const isStale = (stamp: RequestStamp): boolean => !isNewest(stamp) || hasChangedSince(stamp);

/** Whether the shopper has still to be told of a line's loss. A stale answer may repeat one that they know of. */
export const isNewLoss = (stamp: RequestStamp, lineId: string): boolean =>
  !isStale(stamp) || !getCache().last || getCachedLines().some(({ id }) => id === lineId);

/** Caches a bag that was read, unless the answer is stale. */
export function cacheReadBag(stamp: RequestStamp, cart: CartApiObjectFragment): void {
  if (!isStale(stamp)) cacheBag(stamp, { cart, warnings: [] });
}

/**
 * Caches the bag in the answer to a change, and tells whether it did. If another change was made meanwhile, nobody knows which
 * of the two answers has both, and the bag is refetched.
 */
export function cacheChangedBag(stamp: RequestStamp, answer: Answer): boolean {
  const isNew = isNewest(stamp);
  noteBagChange();
  if (isNew) cacheBag(stamp, answer);
  else triggerCatchUp();
  return isNew;
}

/** Gives the request stamp of a bag once, as it goes to the store: its products may be newer than the cached ones. */
export function takeRequestStamp(cart: CartApiObjectFragment): RequestStamp | undefined {
  const { last } = getCache();
  if (last?.cart !== cart) return undefined;
  const { stamp } = last;
  last.stamp = undefined;
  return stamp;
}

/** The bag in the shop's last answer, unless it may have changed since. */
export function getCachedBag(): CartApiObjectFragment | undefined {
  const { isCurrent, last } = getCache();
  return isCurrent ? last?.cart : undefined;
}

/** The products of some lines, as in the shop's last answer. */
export const getCachedProducts = (lineIds: readonly string[]) =>
  getCache().last?.cart.lines.edges.flatMap(({ node }) =>
    lineIds.includes(node.id) ? node.merchandise.product : [],
  ) ?? [];

/** A bag as the device has kept it: without prices. */
const toFormerBag = (id: string, { checkoutUrl, codes, lines }: BagContent): CorlaCart => ({
  id,
  items: lines.map(({ attributes, id, merchandiseId, quantity, title }) => ({
    id,
    data: { attributes },
    product: { id: '', images: [], options: [], slug: '', title },
    productId: merchandiseId,
    quantity,
    slug: '',
  })),
  promos: codes.map((code) => ({ id: code, code, isValid: true })),
  webviewCheckoutUrl: checkoutUrl,
});

/**
 * Forgets a bag that the shop no longer has: it was paid for, or has expired. Only its checkout can tell which, so
 * its lines are not copied into another bag before that.
 */
export async function forgetLostBag(cartId: string): Promise<void> {
  const cache = getCache();
  const stored = await duringSession(readSlot(getBuyer()));
  if (stored?.cartId === cartId && stored.content?.lines.length) {
    addNotice({ reason: 'gone', lineId: cartId, bag: toFormerBag(cartId, stored.content) });
  }
  if (cache.last?.cart.id === cartId) cache.last = undefined;
  await clearSlot(cartId);
}

/** Notes that the shopper sees the bag. Without `cart` they have none, and the cached one is forgotten. */
export function noteSeen(cart?: CartApiObjectFragment): void {
  Object.assign(getCache(), cart ? { seen: readLines(cart) } : { last: undefined, seen: [] });
}

export const countSeen = (id: string): number =>
  getCache().seen.reduce((sum, line) => sum + (line.merchandiseId === id ? line.quantity : 0), 0);
