/*
 * Renders the HTML pages of the checkout. The checkout page lists the priced lines and posts a
 * form to pay. The other pages share `messagePage`, which shows a title and a sentence and embeds
 * an event for the app through `postToParent`. The thank-you page reports the order's details, and
 * the error pages a code and a message. Amounts are in hundredths and are divided by 100 only for
 * output.
 */
import { escapeHtml, page, postToParent } from '@services/core/page';
import { getTitle } from '@services/seed/descriptions';
import { productImages } from '@services/seed/images';
import { type LocalizedText, localize } from '@services/seed/localizedText';
import type { Amount } from '@services/seed/prices';
import type { Cart } from '../cart/cart';
import { getTotal, type PricedLine } from '../cart/pricing';
import type { RequestContext } from '../context';
import { variantNumber } from '../nodes/product';
import { getId } from '../store';

export type Checkout = Pick<RequestContext, 'store' | 'currency' | 'language'> & {
  cart: Cart;
  lines: readonly PricedLine[];
};

/**
 * Each entry has its English text first. `errorPage` relies on that order when it takes index 0.
 */
const strings = {
  title: ['Checkout', 'ご購入手続き'],
  discount: ['Discount', '割引'],
  total: ['Total', '合計'],
  pay: ['Pay now', '注文を確定する'],
  thanks: ['Thank you', 'ありがとうございます'],
  confirmed: ['Your order is confirmed.', 'ご注文を承りました。'],
  expired: ['This cart has expired', 'カートの有効期限が切れました'],
  soldOut: ['Some items are no longer available', '在庫切れの商品があります'],
  unverified: ['This cart could not be verified', 'カートを確認できませんでした'],
  completed: ['This cart has been paid for', 'このカートは決済済みです'],
  back: ['Go back to your bag and try again.', 'バッグに戻って、もう一度お試しください。'],
} as const satisfies Record<string, LocalizedText>;

const getLabel = (name: keyof typeof strings, language: RequestContext['language']) =>
  localize({ language }, strings[name]);

/**
 * `.go:disabled` dims the pay button once the form has been submitted.
 */
const STYLE = `
  ul { margin: 24px 0 0; padding: 0; list-style: none; }
  li { display: flex; gap: 14px; align-items: center; padding: 12px 0; border-top: 1px solid #ddd8cf; font-size: 14px; line-height: 1.4; }
  li img { width: 64px; height: 64px; border-radius: 4px; }
  li div { flex: 1; }
  small { display: block; color: #6d675f; font-size: 13px; }
  .total { font-size: 16px; font-weight: 600; }
  .go:disabled { opacity: 0.5; }
`;

/**
 * Returns the checkout page, with the buyer, the products and a button that pays. It has no fields for a card or an
 * address.
 */
export function checkoutPage(
  { cart, lines, currency, language }: Checkout,
  paymentUrl: string,
  imageHost: string,
): string {
  const format = new Intl.NumberFormat(language, { style: 'currency', currency });
  // An amount of 1250 is formatted as 12.50 in a currency with two decimals. The formatter picks
  // the decimals by currency.
  const formatPrice = (amount: Amount) => format.format(amount / 100);
  const rows = lines.map(({ line, product, variant, subtotal }) => {
    // Asks for a smaller image by its name: `bag.jpg` becomes `bag_192x.jpg`, three times the 64
    // pixels at which it is shown.
    const image = productImages(product)[0]?.path.replace('.jpg', '_192x.jpg');
    return `<li><img src="${imageHost}${image}" alt=""><div>${escapeHtml(getTitle(product, language))}<small>${escapeHtml(variant.size)} × ${line.quantity}</small></div>${formatPrice(subtotal)}</li>`;
  });
  // The rows show prices before the discount, so the discounts of the lines are summed into a row
  // of their own, which is left out at 0. Two lines of 5000 with 10 percent off give 500 each: the
  // row shows -10.00 and the total 90.00.
  const discount = lines.reduce((sum, line) => sum + line.discount, 0);
  if (discount) rows.push(`<li><div>${getLabel('discount', language)}</div>${formatPrice(-discount)}</li>`);
  const title = getLabel('title', language);
  const buyer = cart.buyer.email ? `<p>${escapeHtml(cart.buyer.email)}</p>` : '';
  // The payment URL carries the query of the page's own URL, so it is escaped for the attribute.
  // Submitting disables the button, the form's first element, so that a second click doesn't send
  // the form again.
  return page(
    title,
    `<h1>${title}</h1>${buyer}<ul>${rows.join('')}<li class="total"><div>${getLabel('total', language)}</div>${formatPrice(getTotal(lines))}</li></ul>
<form method="post" action="${escapeHtml(paymentUrl)}" onsubmit="this.elements[0].disabled = true"><button class="go">${getLabel('pay', language)}</button></form>`,
    { style: STYLE, language },
  );
}

/** Returns the order's details, in the format in which the shop's checkout sheet reports them to an app. */
function orderDetails({ cart, lines, store, currency }: Checkout) {
  const price = (amount: Amount) => ({ amount: amount / 100, currencyCode: currency });
  // The order's number is read from the first five hex digits of the token, so the same cart gives
  // the same number: `000ff` becomes 255, and the highest is 1048575. Titles are in English
  // whatever the page's language.
  return {
    id: getId(store, 'Order', Number.parseInt(cart.token.slice(0, 5), 16)),
    email: cart.buyer.email,
    cart: {
      token: cart.token,
      lines: lines.map(({ line, product, variant, unit }) => ({
        merchandiseId: getId(store, 'ProductVariant', variantNumber(product, variant)),
        productId: getId(store, 'Product', product.number),
        price: price(unit),
        quantity: line.quantity,
        title: getTitle(product, 'en'),
      })),
      price: { subtotal: price(getTotal(lines)), total: price(getTotal(lines)) },
    },
  };
}

/**
 * `title` and `line` are names in `strings`, not texts. The event is embedded in the page, so the
 * app is told when the page loads, without a click.
 */
const messagePage = (
  title: keyof typeof strings,
  line: keyof typeof strings,
  language: RequestContext['language'],
  event: object,
) =>
  page(
    getLabel(title, language),
    `<h1>${getLabel(title, language)}</h1><p>${getLabel(line, language)}</p>${postToParent(event)}`,
    { language },
  );

/**
 * Takes the whole checkout, since the order is built from the cart as it was when paid.
 */
export const thankYouPage = (checkout: Checkout) =>
  messagePage('thanks', 'confirmed', checkout.language, {
    type: 'completed',
    details: { orderDetails: orderDetails(checkout) },
  });

/** A page for a cart that cannot be paid. It makes the app close the checkout sheet. */
const errorPage =
  (title: keyof typeof strings, line: keyof typeof strings, code: string) =>
  (language: RequestContext['language']) =>
    messagePage(title, line, language, {
      type: 'error',
      details: { code, message: strings[title][0], recoverable: false },
    });

export const expiredPage = errorPage('expired', 'back', 'cart_expired');
/** Blocks the checkout until the buyer has removed what has sold out. */
export const soldOutPage = errorPage('soldOut', 'back', 'invalid_cart');
/** For products that only the app may buy, if the app's token has expired. */
export const unverifiedPage = errorPage('unverified', 'back', 'invalid_cart');
/**
 * Shown when a paid cart's URL is opened again. The buyer reads that the order is confirmed, while
 * the app receives an error event with its own code.
 */
export const completedPage = errorPage('completed', 'confirmed', 'cart_completed');
