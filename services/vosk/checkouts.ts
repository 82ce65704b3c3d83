import type { Session } from '@services/core/testSessions';
import { listAccounts } from '@services/customerAccount/accounts';
import type { Cart } from '@services/storefront/cart/cart';
import type { PricedLine } from '@services/storefront/cart/pricing';
import { variantNumber } from '@services/storefront/nodes/product';
import { getId } from '@services/storefront/store';
import { enterDrawing, findMember, type Member } from './members';
import { drawings } from './nodes/drawing';
import { idOfStore } from './nodes/store';

/** Enters a member into the drawing of a product that they have ordered in the drawings store. */
function enterProductDrawing(member: Member, { store }: Cart, { product, variant }: PricedLine): void {
  const drawing = drawings.find((candidate) => candidate.product === product);
  const variantId = getId(store, 'ProductVariant', variantNumber(product, variant));
  if (drawing) enterDrawing(member, drawing.number, { storeId: idOfStore('online'), variantId });
}

/** Sends a paid cart to the loyalty back-end. With "areEntriesLate", a test delays entries to drawings. */
export function reportCheckout(session: Session, cart: Cart, lines: readonly PricedLine[]): void {
  const account = listAccounts(session).find(({ email }) => email === cart.buyer.email);
  if (!account) return;
  const member = findMember(session, account);
  if (cart.store.kind === 'drawing') {
    if (session.values.areEntriesLate) return;
    for (const line of lines) enterProductDrawing(member, cart, line);
    return;
  }
  const boughtLines = lines.map(({ line, product, variant }) => ({
    product,
    price: variant.price,
    quantity: line.quantity,
    size: variant.size,
    sku: variant.sku,
  }));
  member.orders = [
    { ageInDays: 0, cart: cart.token, items: [], bought: boughtLines, shipping: 'CONFIRMED' },
    ...member.orders,
  ];
}

/** Ends drawings for a test: "drawingOutcomes" contains the result of the member's entries, by the drawings' ids. */
export function applyDrawingOutcomes(session: Session, member: Member): void {
  const { drawingOutcomes = {} } = session.values;
  for (const entry of member.entries) {
    const id = drawings.find(({ number }) => number === entry.drawing)?.id ?? '';
    entry.status = drawingOutcomes[id] ?? entry.status;
  }
}
