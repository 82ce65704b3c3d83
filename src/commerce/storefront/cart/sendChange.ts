import type { CartPayload, SuccessfulCartPayload } from '@framework/commerce-datasource/cart/cartPayload';
import { ShopifyAPIError } from '@framework/commerce-datasource/records/ShopifyAPIError';
import type {
  AttributeInput,
  CartLineInput,
  CartLineUpdateInput,
} from '@framework/storefront-api/schema.generated';
import { isNetworkError } from '@/core/changes/isOutcomeUnknown';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { delay } from '@/core/utilities/timing';
import { invalidateAndCatchUp } from './bagCache';
import type { BagLine, BagRecord } from './bagLines';
import { findBuyerToken } from './ownBag';
import type { Shop } from './readBag';
import { handleShopifyErrors } from './ShopifyError';
import { getPendingTasks, noteSent, type Task } from './tasks';
import { findLine, getWanted, noteRequest, type TrackedLine } from './trackedLines';

/** Asks the shop for what its bag lacks. `receiveBag.ts` tells what the answer means. */

/** A line that is to have a quantity. */
export type WantedLine = { inBag?: BagLine; quantity: number; tracked: TrackedLine };

/** A change to be sent to the shop. */
export type ChangeRequest = {
  /** How the lines are changed; nothing if something else is. */
  operation?: ReturnType<typeof getOperation>;
  /** The bag without the change; nothing if a new one is to be made. */
  bagBefore: BagRecord | undefined;
  /** The task that has its turn. */
  task: Task;
  /** All tasks that the request serves: also the others for its lines. */
  served: readonly Task[];
  /** None if something else is changed. */
  lines: readonly WantedLine[];
};

/** More of a product that is in the bag is no addition for the shop, but another quantity of its line. */
function getOperation({ inBag, quantity }: WantedLine): 'addLines' | 'updateLines' | 'removeLines' {
  if (!inBag) return 'addLines';
  return quantity > 0 ? 'updateLines' : 'removeLines';
}

/**
 * Makes the request for what a bag lacks for a task. The other lines of its batch go along if they need the same operation. For
 * example, a shirt, a hat and a coat come back from an expired bag, and there is a shirt in the bag already: its line is updated
 * alone, and the others are added together.
 */
export function createRequest(task: Task, bagBefore: BagRecord | undefined): ChangeRequest {
  const pending = getPendingTasks();
  const batch = pending.filter((other) => other === task || (task.batch && other.batch === task.batch));
  const wanted = [...new Set(batch.flatMap(({ line }) => line ?? []))].map((line) => ({
    inBag: findLine(bagBefore, line),
    quantity: getWanted(bagBefore, line),
    tracked: line,
  }));
  const own = wanted.find(({ tracked }) => tracked === task.line);
  const operation = own && getOperation(own);
  const lines = wanted.filter((line) => getOperation(line) === operation);
  const served = pending.filter(
    (other) => other === task || lines.some(({ tracked }) => tracked === other.line),
  );
  return { bagBefore, lines, operation, served, task };
}

/** The shop's answer to a change. */
export type Answer = {
  payload: CartPayload | null | undefined;
  headers?: Readonly<Record<string, string>>;
};

/** Gives the bag as the shop has changed it, or fails with the reasons of a refusal. */
export function requirePayload(message: string, { headers, payload }: Answer): SuccessfulCartPayload {
  const { cart, userErrors } = payload ?? {};
  handleShopifyErrors(userErrors, message, headers);
  if (!payload || !cart) throw new ShopifyAPIError(message);
  return { ...payload, cart };
}

/** The messages of the errors when the shop refuses to add pieces, or to make a bag. */
export const ADDITION_REFUSED = 'Unable to add to existing cart';
export const NEW_BAG_REFUSED = 'Unable to add to new cart';

/** Makes a new bag. */
export async function createBag(shop: Shop, lines: CartLineInput[]): Promise<Answer> {
  const input = { buyerIdentity: { customerAccessToken: await findBuyerToken(shop) }, lines };
  const { data, headers } = await shop.sdk.cartApiObjectCreate({ input, ...shop.cartVariables });
  return { headers, payload: data.cartCreate };
}

export async function addLines(
  { cartVariables, sdk }: Shop,
  cartId: string,
  lines: CartLineInput[],
): Promise<Answer> {
  const { data, headers } = await sdk.cartApiLinesAdd({ cartId, lines, ...cartVariables });
  return { headers, payload: data.cartLinesAdd };
}

export async function sendLineUpdates(
  { cartVariables, sdk }: Shop,
  cartId: string,
  lines: CartLineUpdateInput[],
): Promise<Answer> {
  return { payload: (await sdk.cartApiLinesUpdate({ cartId, lines, ...cartVariables })).cartLinesUpdate };
}

async function removeLines({ cartVariables, sdk }: Shop, cartId: string, ids: string[]): Promise<Answer> {
  return { payload: (await sdk.cartApiLinesRemove({ cartId, ids, ...cartVariables })).cartLinesRemove };
}

/** A line in the bag is set to its quantity, so the same request may arrive twice. A newer proof goes along. */
function toUpdate({ inBag, quantity, tracked: { goods } }: WantedLine): CartLineUpdateInput {
  const isSame = ({ key, value }: AttributeInput) =>
    inBag?.attributes.some((other) => other.key === key && other.value === value);
  const { attributes } = goods;
  return { id: inBag?.id ?? '', quantity, ...(!attributes.every(isSame) && { attributes }) };
}

/** Asks the shop for a change. It takes all lines of a request, or nothing. */
export async function sendChange(
  shop: Shop,
  { bagBefore, lines, operation, task }: ChangeRequest,
): Promise<Answer> {
  const additions = lines.map(({ quantity, tracked: { goods } }) => ({ ...goods, quantity }));
  // Only additions come here without a bag: any other change then counts as made.
  if (!bagBefore) return createBag(shop, additions);
  if (task.change.kind === 'other') return task.change.send(bagBefore.id);
  if (operation === 'addLines') return addLines(shop, bagBefore.id, additions);
  const updates = lines.map(toUpdate);
  if (operation === 'updateLines') return sendLineUpdates(shop, bagBefore.id, updates);
  const ids = updates.map(({ id }) => id);
  return removeLines(shop, bagBefore.id, ids);
}

/** For so long, a request may still reach the shop after its connection has broken. */
const LANDING_MS = 10 * ONE_SECOND_IN_MS;

/**
 * Counts a request as open for its lines until it has ended, also if it hangs.
 *
 * An addition whose connection has broken may reach the shop after the next try, and then comes twice. So after that try, its lines
 * stay open for ten seconds more, and then the bag is read. A quantity that is set does no harm twice. But a lost "+" may undo a
 * newer one: that isn't watched for, since a reading after each would cost more.
 */
export function trackRequest(
  { bagBefore, lines, operation, served }: ChangeRequest,
  answer: Promise<Answer>,
): void {
  const wasLostBefore = served.some(({ lostChanges }) => lostChanges.some(isNetworkError));
  const mayComeTwice = bagBefore && operation === 'addLines' && wasLostBefore;
  const end = Promise.allSettled([answer]).then(() => (mayComeTwice ? delay(LANDING_MS) : undefined));
  noteSent(served);
  for (const { tracked } of lines) noteRequest(tracked, end);
  if (mayComeTwice) void end.then(invalidateAndCatchUp);
}
