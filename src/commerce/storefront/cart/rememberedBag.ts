import type { CartWarning, SuccessfulCartPayload } from '@framework/commerce-datasource/cart/cartPayload';
import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import { CartWarningCode } from '@framework/storefront-api/enumerations';
import { tellTabs } from '@platform/device/tabs';
import { type HasChanged, noteChangeOf, watchChanges } from '@/core/changes/watchChanges';
import { createStateService } from '@/core/externalState/createExternalState';
import { logError } from '@/core/logging/console';
import { during, perSession } from '@/core/session/session';
import type { CartNotice, CorlaCart } from '@/records/shop/CorlaCart';
import { type BagContent, getBuyer, keepContent, readSlot } from './storedBags';

/** The app's memory of the bag between two answers of the platform. */

/** For `watchChanges`. */
export const BAG_KEY = ['bag'];

/** Notes a change of this tab, of another one, or one that may have been made without an answer. */
export const noteChange = (): void => noteChangeOf(BAG_KEY);

/** Notes a change that the platform has made, and tells the other tabs. */
export function shareChange(): void {
  noteChange();
  tellTabs('bag');
}

/**
 * How many changes of the bag were made when nobody waited for them any more, or in another tab: the bag on show knows
 * nothing of them.
 */
export const missedChanges = createStateService(0);

export function noteMissedChange(): void {
  noteChange();
  missedChanges.setState(missedChanges.getState() + 1);
}

export type BagLine = {
  id: string;
  merchandiseId: string;
  title: string;
  quantity: number;
  attributes: CartApiObjectFragment['lines']['edges'][number]['node']['attributes'];
};

export const readLines = ({ lines }: CartApiObjectFragment): BagLine[] =>
  lines.edges.map(({ node: { attributes, id, merchandise, quantity } }) => ({
    attributes,
    id,
    merchandiseId: merchandise.id,
    title: merchandise.product.title,
    quantity,
  }));

/** The number of pieces in the lines that are meant. */
export const countPieces = (lines: readonly BagLine[], isMeant: (line: BagLine) => boolean): number =>
  lines.filter(isMeant).reduce((sum, { quantity }) => sum + quantity, 0);

type Attributes = readonly { key: string; value?: string | null }[];

export const hasAttributes = ({ attributes }: Pick<BagLine, 'attributes'>, given: Attributes): boolean =>
  given.every(({ key, value }) =>
    attributes.some((attribute) => attribute.key === key && attribute.value === value),
  );

type Memory = {
  /** The bag as the platform gave it last. */
  known?: { cart: CartApiObjectFragment; hasChanged: HasChanged };
  /** The bag's lines when the shopper last saw them. */
  seen: readonly BagLine[];
  /** By the lines that they are about. */
  notices: Map<string, CartNotice>;
  /** The changes that the platform has not answered yet, also those for which nobody waits any more. */
  unanswered: Set<Promise<unknown>>;
};

const getMemory = perSession((): Memory => ({ notices: new Map(), seen: [], unanswered: new Set() }));

/** Notes a change until its answer is there. Gives the same promise. */
export function noteRequest<T>(answer: Promise<T>): Promise<T> {
  const { unanswered } = getMemory();
  const end = () => void unanswered.delete(ended);
  const ended = answer.then(end, end);
  unanswered.add(ended);
  return answer;
}

/** Waits for the answers to all changes, however late they are. */
export const awaitAnswers = (): Promise<unknown> => Promise.all(getMemory().unanswered);

/** Whether they are all there. Until then, the bag may change at any moment. */
export const isAnswered = (): boolean => getMemory().unanswered.size === 0;

/** The notice for each of the platform's warnings about low stock. */
const REASONS: Readonly<Record<string, CartNotice['reason'] | undefined>> = {
  [CartWarningCode.MerchandiseNotEnoughStock]: 'notEnoughStock',
  [CartWarningCode.MerchandiseOutOfStock]: 'soldOut',
};

export const isShortage = ({ code }: CartWarning): boolean => REASONS[code] !== undefined;

const toNotices = (warnings: readonly CartWarning[]): CartNotice[] =>
  warnings.flatMap(({ code, message, target }) => {
    const reason = REASONS[code];
    return reason ? { reason, message, lineId: target } : [];
  });

/**
 * Keeps notices for the shopper, the newest of each line. Lines that are no longer in the bag get the title under which
 * the app knew them.
 */
export function addNotices(...added: CartNotice[]): void {
  const { known, notices } = getMemory();
  for (const notice of added) {
    const lines = known ? readLines(known.cart) : [];
    const title = notice.title ?? lines.find(({ id }) => id === notice.lineId)?.title;
    notices.set(notice.lineId, title ? { ...notice, title } : notice);
  }
}

/** Gives the notices that the shopper has not seen yet, and removes them here. */
export function takeNotices(): CartNotice[] {
  const { notices } = getMemory();
  const taken = [...notices.values()];
  notices.clear();
  return taken;
}

/** Remembers the bag as the platform has just given it. */
export function remember({
  cart,
  warnings,
}: Pick<SuccessfulCartPayload, 'cart' | 'warnings'>): CartApiObjectFragment {
  addNotices(...toNotices(warnings));
  getMemory().known = { cart, hasChanged: watchChanges() };
  const codes = cart.discountCodes.map(({ code }) => code);
  keepContent(cart.id, { checkoutUrl: cart.checkoutUrl, codes, lines: readLines(cart) }).catch(logError);
  return cart;
}

/**
 * Remembers the answer to a change for which nobody waits any more, so that the bag on show follows. After a newer change,
 * the bag is read instead.
 */
export function rememberLate(answer: SuccessfulCartPayload, isOutdated = false): void {
  if (!isOutdated) remember(answer);
  missedChanges.setState(missedChanges.getState() + 1);
}

/** Keeps the answer to a change. One that has come late may have a newer one by now, which then counts. */
export const keep = (answer: SuccessfulCartPayload): CartApiObjectFragment =>
  recallBag(answer.cart.id) ?? remember(answer);

/** Notes for the shopper what their bag has lost since the last answer. */
export function noteLosses({ cart, warnings }: SuccessfulCartPayload): void {
  const { known } = getMemory();
  const before = known ? readLines(known.cart) : [];
  const hasShrunk = ({ target }: CartWarning) => {
    const isMeant = ({ id }: BagLine) => id === target;
    return countPieces(readLines(cart), isMeant) < countPieces(before, isMeant);
  };
  addNotices(...toNotices(warnings.filter(hasShrunk)));
}

/** The bag as the platform gave it last, unless it may have changed since. */
export function recallBag(cartId: string): CartApiObjectFragment | undefined {
  const { known } = getMemory();
  return known?.cart.id === cartId && !known.hasChanged(BAG_KEY) ? known.cart : undefined;
}

/** The variants in the bag, as the platform gave them last; none if the bag may have changed since. */
export function recallVariants() {
  const { known } = getMemory();
  const isCurrent = known && !known.hasChanged(BAG_KEY);
  return isCurrent ? known.cart.lines.edges.map(({ node }) => node.merchandise) : [];
}

/** The products of some lines, as the platform gave them last. */
export const recallProducts = (lineIds: readonly string[]) =>
  getMemory().known?.cart.lines.edges.flatMap(({ node }) =>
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

/** The parts of a former bag that go into another one. */
export type FormerBag = { id: string; codes: readonly string[]; lines: readonly BagLine[] };

export const readFormerBag = ({ id = '', items, promos = [] }: CorlaCart): FormerBag => ({
  id,
  codes: promos.map(({ code }) => code),
  lines: items.map(({ data, id, product, productId, quantity }) => ({
    attributes: data.attributes ?? [],
    id,
    merchandiseId: productId,
    title: product?.title ?? '',
    quantity,
  })),
});

/**
 * Forgets a bag that the platform no longer has: it was paid for, or has expired. Only its checkout can tell which, so
 * its lines are not copied into another bag before that.
 */
export async function forgetLostBag(cartId?: string): Promise<void> {
  getMemory().known = undefined;
  const stored = await during(readSlot(getBuyer()));
  if (!cartId || stored?.cartId !== cartId || !stored.content?.lines.length) return;
  addNotices({ reason: 'gone', lineId: cartId, bag: toFormerBag(cartId, stored.content) });
}

/** Notes that the shopper sees the bag, or some of its lines; without `cart` it is empty. */
export function noteSeen(cart?: CartApiObjectFragment, isMeant = (_line: BagLine) => true): void {
  const memory = getMemory();
  const others = memory.seen.filter((line) => !isMeant(line));
  memory.seen = [...others, ...(cart ? readLines(cart).filter(isMeant) : [])];
}

export const countSeen = (merchandiseIds: readonly string[]): number =>
  countPieces(getMemory().seen, ({ merchandiseId }) => merchandiseIds.includes(merchandiseId));
