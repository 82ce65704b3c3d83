import type { ServerResponse } from 'node:http';
import { isValidAppToken } from '@services/core/isValidAppToken';
import { type ServiceRequest, sendPage } from '@services/core/service';
import { toLanguage } from '@services/seed/localizedText';
import { isForSale } from '@services/seed/variants';
import { reportCheckout } from '@services/vosk/checkouts';
import { clearExpiredBuyerIdentity, closeCart, findCart, isPaid } from '../cart/carts';
import { currencyOfCart, type PricedLine, priceLines } from '../cart/pricing';
import type { RequestContext } from '../context';
import type { Store } from '../store';
import { checkoutPage, completedPage, expiredPage, soldOutPage, thankYouPage, unverifiedPage } from './pages';

/** The line attribute with the token that identifies the real app. */
const APP_TOKEN_KEY = '_psdtxavv_yhmkl_e3';

/** The paths of the checkout's pages: the first for a cart, and the last for its order. */
export const checkoutPaths = ['/cart/c/', '/checkouts/cn/'];

/** Returns whether a line's product is sold out, possibly after it was added. */
const isSoldOut = (store: Store, { line, product, variant }: PricedLine) =>
  !line.quantity || !store.products.has(product) || !isForSale(product, variant);

/** Serves the pages behind a cart's `checkoutUrl`. As in the real shop, the URL contains a key and needs no sign-in. */
export async function serveCheckout(
  { method, url }: ServiceRequest,
  context: Pick<RequestContext, 'store' | 'session'>,
  response: ServerResponse,
) {
  const { session, store } = context;
  const { searchParams, pathname, origin } = url;
  const [, , , token = ''] = pathname.split('/');
  const language = toLanguage(searchParams.get('locale'));
  const id = `gid://shopify/Cart/${token}?key=${searchParams.get('key')}`;
  await clearExpiredBuyerIdentity(context, id);
  const cart = findCart(context, id);
  const lines = cart ? priceLines(cart, store) : [];
  const send = (html: string) => sendPage(response, html);
  if (isPaid(id)) return send(completedPage(language));
  if (!cart || !lines.length) return send(expiredPage(language));
  if (lines.some((line) => isSoldOut(store, line))) return send(soldOutPage(language));
  const appTokens = lines.flatMap(({ line }) => line.attributes).filter(({ key }) => key === APP_TOKEN_KEY);
  if (!appTokens.every(({ value }) => isValidAppToken(value))) return send(unverifiedPage(language));

  const checkout = { cart, lines, store, currency: currencyOfCart(cart), language } as const;
  if (method !== 'POST') {
    const paymentUrl = `/checkouts/cn/${token}/thank-you${url.search}`;
    return send(checkoutPage(checkout, paymentUrl, origin.replace(store.host, 'cdn')));
  }
  closeCart(cart);
  reportCheckout(session, cart, lines);
  send(thankYouPage(checkout));
}
