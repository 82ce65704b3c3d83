import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import { type RequestStamp, stampRequest } from '@/commerce/products/queries/productUpdates';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { createStateService } from '@/core/externalState/createExternalState';
import { logError } from '@/core/logging/console';
import { perSession } from '@/core/session/session';
import { getAge } from '@/core/utilities/timing';
import { type BagLine, readLines } from './bagLines';
import { keepContent } from './storedBags';

/**
 * The bag in the shop's last answer. It can be trusted unless the shop's bag may have changed since that was requested:
 *
 *   noteChangeSent         notes that a change is on its way
 *   invalidateBag          notes that the bag has changed, or may have
 *   getTrustedBag          gives the cached bag if it can be trusted
 *   triggerCatchUp         brings the bag on show up to date: from the cache, or else from the shop
 *   invalidateAndCatchUp   notes a change, and brings the bag on show up to date
 *
 * Moments are counted by requests (`stampRequest`). For example:
 *
 *   4   The bag is read.
 *   5   A piece is added: `changedAt` is 5. The cached bag isn't trusted, and the answer to 4 won't count.
 *   6   The answer to 5 is cached, with all changes `upTo` 6. It is trusted, and readings from before it won't count.
 */

type Cart = CartApiObjectFragment;

/** A moment, by the number of requests until then. */
type Moment = number;

/** Gives a moment after all others. `stampRequest` counts on, though no request is sent. */
const getNextMoment = (): Moment => stampRequest().sequence;

type BagCache = {
  last?: {
    cart: Cart;
    /** The bag has all changes until then. */
    upTo: Moment;
    /** The stamp of its request, until the store has the bag. */
    stamp?: RequestStamp;
    /** For whom the shop has priced it, and when, until it is paid for. */
    checkout?: { buyer: string; readAt: number };
  };
  /** The last request for a bag to be paid that was answered. */
  pricedAt: Moment;
  /** When the shop's bag has changed last, or may have. */
  changedAt: Moment;
  /** The bag's lines when the shopper last saw them. */
  seen: readonly BagLine[];
  /** Called with the next bag. */
  waiting: (() => void)[];
};

const getCache = perSession((): BagCache => ({ changedAt: 0, pricedAt: 0, seen: [], waiting: [] }));

/** Notes that a change is sent, which the shop may make at any time. Its own answer counts, and those to later requests. */
export function noteChangeSent({ sequence }: RequestStamp): void {
  const cache = getCache();
  cache.changedAt = Math.max(cache.changedAt, sequence);
}

/** Notes that the shop's bag has changed, or may have. Only the answers to later requests count. */
export function invalidateBag(): void {
  getCache().changedAt = getNextMoment();
}

/** Whether the bag may have changed since a request was sent. */
const hasChangedSince = ({ sequence }: RequestStamp): boolean => sequence < getCache().changedAt;

/**
 * Whether the answer to a request is outdated: the bag may have changed since, or a later request was answered. If it was priced
 * for a `buyer`, only later ones count that were, too.
 */
export function isOutdated(stamp: RequestStamp, buyer?: string): boolean {
  const { last, pricedAt } = getCache();
  const newest = buyer === undefined ? (last?.upTo ?? 0) : pricedAt;
  return hasChangedSince(stamp) || stamp.sequence < newest;
}

/** Tells for which buyer a bag was read, if it is to be paid, or whether it is the answer to a change. */
type Origin = { buyer?: string; isAnswerToChange?: boolean };

/** Caches the bag in an answer that isn't outdated. */
export function cacheBag(stamp: RequestStamp, cart: Cart, { buyer, isAnswerToChange }: Origin): void {
  const cache = getCache();
  // If nothing has changed, a bag that is read once more can be paid like the one before.
  const former = getTrustedBag()?.id === cart.id ? cache.last?.checkout : undefined;
  // The readings under way may lack the change. This bag has it, and so is trusted from now on.
  if (isAnswerToChange) cache.changedAt = getNextMoment();
  const checkout = buyer === undefined ? former : { buyer, readAt: Date.now() };
  if (buyer !== undefined) cache.pricedAt = stamp.sequence;
  cache.last = { cart, checkout, stamp, upTo: Math.max(stamp.sequence, cache.changedAt) };
  const codes = cart.discountCodes.map(({ code }) => code);
  keepContent(cart.id, { checkoutUrl: cart.checkoutUrl, codes, lines: readLines(cart) }).catch(logError);
  for (const resolve of cache.waiting.splice(0)) resolve();
}

/** Waits for the next bag, whoever has asked for it. */
export const awaitNextBag = (): Promise<void> => new Promise((resolve) => getCache().waiting.push(resolve));

export function getTrustedBag(): Cart | undefined {
  const { changedAt, last } = getCache();
  return last && last.upTo >= changedAt ? last.cart : undefined;
}

/** For so long, a bag that was read for one checkout serves the next one. */
const PRICES_HOLD_MS = 10 * ONE_SECOND_IN_MS;

/** Whether the cached bag was just read for its checkout by this buyer. */
export function isReadToPay(buyer: string): boolean {
  const { checkout } = getCache().last ?? {};
  return checkout?.buyer === buyer && getAge(checkout.readAt) < PRICES_HOLD_MS;
}

/** Gives the cached bag for its checkout, once: prices may have changed by the next one. */
export function takeBagToPay(): Cart | undefined {
  const { last } = getCache();
  if (last) last.checkout = undefined;
  return last?.cart;
}

/** The bag in the shop's last answer, though it may have changed since. */
export const getLastBag = (): Cart | undefined => getCache().last?.cart;

export const getLastLines = (): BagLine[] => readLines(getLastBag());

export function forgetBag(): void {
  getCache().last = undefined;
}

/** Counts the changes that the bag on show lacks: nobody waited for them any more, or another tab has made them. */
export const missedChanges = createStateService(0);

/** Has `keepCartCurrent.ts` bring the bag on show up to date. That also repairs its lines (`repairBag`). */
export const triggerCatchUp = (): void => missedChanges.setState(missedChanges.getState() + 1);

export function invalidateAndCatchUp(): void {
  invalidateBag();
  triggerCatchUp();
}

/** Gives the request stamp of a bag once, as it goes to the store: its products may be newer than the cached ones. */
export function takeRequestStamp(cart: Cart): RequestStamp | undefined {
  const { last } = getCache();
  if (last?.cart !== cart) return undefined;
  const { stamp } = last;
  last.stamp = undefined;
  return stamp;
}

/** Notes that the shopper sees a bag on its own screen, where the lines are, or that they have none. */
export function noteSeen(cart?: Cart): void {
  getCache().seen = readLines(cart);
}

/** How many pieces of a variant the shopper has seen in the bag. */
export const countSeen = (variantId: string): number =>
  getCache().seen.reduce((sum, line) => sum + (line.merchandiseId === variantId ? line.quantity : 0), 0);
