import type { ServerResponse } from 'node:http';
import { type ServiceRequest, sendText } from '@services/core/service';
import { sessionIdOf } from '@services/core/steering';
import { hearOfCheckout } from '@services/vosk/checkouts';
import { closeCart, findCart, isPaid } from '../cart/carts';
import { currencyOfCart, priceLines } from '../cart/pricing';
import type { Store } from '../store';
import { checkoutPage, completedPage, expiredPage, soldOutPage, thankYouPage } from './pages';

/** The paths of the checkout's pages: the first for a cart, and the last for its order. */
export const checkoutPaths = ['/cart/c/', '/checkouts/cn/'];

/**
 * Serves the pages behind a cart's `checkoutUrl`. As in the real shop, the address contains a key and needs no sign-in.
 */
export function answerCheckout(
  { headers, method, url }: ServiceRequest,
  store: Store,
  response: ServerResponse,
) {
  const { searchParams, pathname, origin } = url;
  const [, , , token = ''] = pathname.split('/');
  const language = searchParams.get('locale') === 'ja' ? 'ja' : 'en';
  const id = `gid://shopify/Cart/${token}?key=${searchParams.get('key')}`;
  const cart = findCart({ store }, id);
  const lines = cart ? priceLines(cart) : [];
  const send = (html: string) => sendText(response, html, 'text/html; charset=utf-8');
  if (isPaid(id)) return send(completedPage(language));
  if (!cart || !lines.length) return send(expiredPage(language));
  if (lines.some(({ line }) => !line.quantity)) return send(soldOutPage(language));

  const checkout = { cart, lines, store, currency: currencyOfCart(cart), language } as const;
  if (method !== 'POST') {
    const next = `/checkouts/cn/${token}/thank-you${url.search}`;
    return send(checkoutPage(checkout, next, origin.replace(store.host, 'cdn')));
  }
  closeCart(cart);
  hearOfCheckout(sessionIdOf(headers), cart, lines);
  send(thankYouPage(checkout));
}
