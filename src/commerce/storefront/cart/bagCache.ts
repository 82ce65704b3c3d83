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

/** The app's memory of the bag between two answers of the platform. */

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
  /** The bag as the platform gave it last, with its question until it is shown. Of two answers, the later question counts. */
  known?: { cart: CartApiObjectFragment; place: number; question?: RequestStamp };
  /** Whether the bag is still so, as far as the app knows. */
  isCurrent: boolean;
  /** The place of the last change: an answer to what was asked earlier may lack it. */
  changedAt: number;
  /** The same with changes that were left behind, whose own answers still count. */
  invalidatedAt: number;
  /** The bag's lines when the shopper last saw them. */
  seen: readonly BagLine[];
  /** By the lines that they are about. */
  notices: Map<string, CartNotice>;
  /** Called with the next answer that has a bag. */
  waiting: (() => void)[];
};

const getCache = perSession(
  (): BagCache => ({
    changedAt: 0,
    invalidatedAt: 0,
    isCurrent: false,
    notices: new Map(),
    seen: [],
    waiting: [],
  }),
);

/**
 * Notes that a change may be made at any time: what was read before may lack it. Whoever needs the bag reads it, unless that
 * `isKnown` to have the change.
 */
export function invalidateBag(isKnown = false): void {
  const memory = getCache();
  memory.invalidatedAt = stampRequest().place;
  memory.isCurrent &&= isKnown;
}

/** Notes a change of this tab, of another one, or one that may have been made without an answer. */
export function noteBagChange(): void {
  invalidateBag();
  getCache().changedAt = getCache().invalidatedAt;
}

/** Whether the bag may have changed since a question was asked. */
export const hasChangedSince = ({ place }: RequestStamp): boolean => place < getCache().invalidatedAt;

/**
 * How many changes of the bag were made when nobody waited for them any more, or in another tab: the bag on show knows
 * nothing of them.
 */
export const missedChanges = createStateService(0);

export const triggerCatchUp = (): void => missedChanges.setState(missedChanges.getState() + 1);

export function invalidateAndCatchUp(): void {
  noteBagChange();
  triggerCatchUp();
}

/** Waits for the next answer with a bag, whoever has asked for it. */
export const awaitNextBag = (): Promise<void> => new Promise((resolve) => getCache().waiting.push(resolve));

export const getCachedBagId = (): string | undefined => getCache().known?.cart.id;

/** The lines of the bag as the platform gave it last. */
export function getCachedLines(): BagLine[] {
  const { known } = getCache();
  return known ? readLines(known.cart) : [];
}

/** The notice for each of the platform's warnings about low stock. */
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

/** Notes which lines the platform has changed otherwise than it was asked; of a late answer, only the losses. */
export function noteShortages({ cart, warnings }: Answer, isLate = false): void {
  const count = (lines: BagLine[], lineId: string) => lines.find(({ id }) => id === lineId)?.quantity ?? 0;
  for (const { code, message, target } of warnings) {
    const reason = REASONS[code];
    const gained = count(readLines(cart), target) - count(getCachedLines(), target);
    if (reason && (isLate ? gained < 0 : gained)) addNotice({ reason, message, lineId: target });
  }
}

function cacheBag(question: RequestStamp, answer: Answer): void {
  const { cart } = answer;
  const memory = getCache();
  noteShortages(answer);
  memory.known = { cart, place: question.place, question };
  memory.isCurrent = true;
  const codes = cart.discountCodes.map(({ code }) => code);
  keepContent(cart.id, { checkoutUrl: cart.checkoutUrl, codes, lines: readLines(cart) }).catch(logError);
  for (const tell of memory.waiting.splice(0)) tell();
}

/** Whether no change was made, and no later answer has come, since a question was asked. */
const isNewest = ({ place }: RequestStamp): boolean =>
  place >= Math.max(getCache().changedAt, getCache().known?.place ?? 0);

/** Whether a bag that was read may have changed since, or a later question was answered. */
const isOutdated = (question: RequestStamp): boolean => !isNewest(question) || hasChangedSince(question);

/** Whether the loss of a line is news: what had left the bag before an outdated answer came was told then. */
export const isNewLoss = (question: RequestStamp, lineId: string): boolean =>
  !isOutdated(question) || !getCache().known || getCachedLines().some(({ id }) => id === lineId);

/** Remembers a bag that was read, unless the answer is outdated. */
export function cacheReadBag(question: RequestStamp, cart: CartApiObjectFragment): void {
  if (!isOutdated(question)) cacheBag(question, { cart, warnings: [] });
}

/**
 * Remembers the bag after a change. If another change was made meanwhile, nobody knows which of the two answers contains the
 * other, and the bag is read.
 */
export function cacheChangedBag(question: RequestStamp, answer: Answer): boolean {
  const isKnown = isNewest(question);
  noteBagChange();
  if (isKnown) cacheBag(question, answer);
  else triggerCatchUp();
  return isKnown;
}

/** Gives the question that a bag has answered, the first time that it is shown. An older bag has no news. */
export function takeRequestStamp(cart: CartApiObjectFragment): RequestStamp | undefined {
  const { known } = getCache();
  if (known?.cart !== cart) return undefined;
  const { question } = known;
  known.question = undefined;
  return question;
}

/** The bag as the platform gave it last, unless it may have changed since. */
export function getCachedBag(): CartApiObjectFragment | undefined {
  const { isCurrent, known } = getCache();
  return isCurrent ? known?.cart : undefined;
}

/** The products of some lines, as the platform gave them last. */
export const getCachedProducts = (lineIds: readonly string[]) =>
  getCache().known?.cart.lines.edges.flatMap(({ node }) =>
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
 * Forgets a bag that the platform no longer has: it was paid for, or has expired. Only its checkout can tell which, so
 * its lines are not copied into another bag before that.
 */
export async function forgetLostBag(cartId: string): Promise<void> {
  const memory = getCache();
  const stored = await duringSession(readSlot(getBuyer()));
  if (stored?.cartId === cartId && stored.content?.lines.length) {
    addNotice({ reason: 'gone', lineId: cartId, bag: toFormerBag(cartId, stored.content) });
  }
  if (memory.known?.cart.id === cartId) memory.known = undefined;
  await clearSlot(cartId);
}

/** Notes that the shopper sees the bag; without `cart` they have none. */
export function noteSeen(cart?: CartApiObjectFragment): void {
  Object.assign(getCache(), cart ? { seen: readLines(cart) } : { known: undefined, seen: [] });
}

export const countSeen = (id: string): number =>
  getCache().seen.reduce((sum, line) => sum + (line.merchandiseId === id ? line.quantity : 0), 0);
