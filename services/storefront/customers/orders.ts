import { type Account, listAccounts } from '@services/accounts/accounts';
import type { Session } from '@services/core/testSessions';
import { getHash } from '@services/seed/hash';
import { findMember } from '@services/vosk/members';
import { getOrders, type Order } from '@services/vosk/nodes/order';
import type { RequestContext as VoskScope } from '@services/vosk/scope';
import { type Store, stores } from '../store';

/** An order of the shop, with the data that the loyalty back-end needs to describe it. */
export type WebOrder = { order: Order; id: string; scope: VoskScope; account: Account };

/** Returns the order's id. It contains a key, because anyone with the id may read the order. */
const getId = ({ shopifyId }: Order) =>
  `gid://shopify/Order/${shopifyId}?key=${getHash(`${shopifyId}/key`).toString(16)}`;

/** Returns a customer's orders from the web shop, the oldest first. The loyalty back-end has the same orders. */
export function listOrders(store: Store, session: Session, account: Account): WebOrder[] {
  const drawingStore = stores.find(({ kind, region }) => kind === 'drawing' && region === store.region);
  if (store.kind === 'drawing' || !drawingStore) return [];
  const member = findMember(session, account);
  const scope: VoskScope = { session, shop: store, drawingStore, language: 'en', member };
  return getOrders(scope)
    .filter(({ shopifyId }) => shopifyId)
    .toSorted((a, b) => b.ageInDays - a.ageInDays)
    .map((order) => ({ order, id: getId(order), scope, account }));
}

export const findOrder = (store: Store, session: Session, id: string): WebOrder | undefined =>
  listAccounts(session)
    .flatMap((account) => listOrders(store, session, account))
    .find((order) => order.id === id);
