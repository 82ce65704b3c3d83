import type { Account } from '@services/customerAccount/accounts';
import type { Cart } from '../cart/cart';
import { discounts } from '../cart/carts';
import { currencyOfCart, getTotal, type PricedLine, priceLines } from '../cart/pricing';
import { type PageArguments, paginate } from '../connection';
import { daysAgo, money, type RequestContext } from '../context';
import { getId } from '../store';
import { variantNode } from './product';

/** The selling plan for entries to a drawing. The shopper pays only after winning. */
function sellingPlan({ store }: RequestContext) {
  return {
    id: getId(store, 'SellingPlan', 1),
    name: 'Drawing entry',
    description: 'Charged only if you win.',
    options: [{ name: 'Payment', value: 'Pay when you win' }],
    recurringDeliveries: false,
    priceAdjustments: [],
  };
}

function lineNode(
  context: RequestContext,
  cart: Cart,
  { line, product, variant, unit, subtotal, discount }: PricedLine,
) {
  const { id, quantity, attributes, sellingPlanId } = line;
  const unitPrice = money(context, unit);
  const code = cart.discountCodes.find((cartCode) => discounts[cartCode.toUpperCase()]);
  return {
    __typename: 'CartLine',
    id,
    quantity,
    attributes,
    merchandise: variantNode(context, product, variant),
    estimatedCost: {
      subtotalAmount: money(context, subtotal),
      totalAmount: money(context, subtotal - discount),
    },
    discountAllocations: discount
      ? [
          {
            ...(code
              ? { __typename: 'CartCodeDiscountAllocation', code }
              : { __typename: 'CartAutomaticDiscountAllocation', title: 'Member price' }),
            discountedAmount: money(context, discount),
          },
        ]
      : [],
    sellingPlanAllocation: sellingPlanId
      ? {
          sellingPlan: sellingPlan(context),
          priceAdjustments: [
            { price: unitPrice, compareAtPrice: unitPrice, perDeliveryPrice: unitPrice, unitPrice: null },
          ],
        }
      : null,
  };
}

export const buyerNode = ({ id, email, firstName, lastName, marketingState, phone, tags }: Account) => ({
  id,
  email,
  firstName: firstName || null,
  lastName: lastName || null,
  displayName: `${firstName} ${lastName}`.trim() || email,
  phone: phone || null,
  tags,
  acceptsMarketing: marketingState === 'SUBSCRIBED',
  createdAt: daysAgo(500),
  updatedAt: daysAgo(1),
});

export function cartNode(requested: RequestContext, cart: Cart) {
  const context = { ...requested, currency: currencyOfCart(cart) };
  const lines = priceLines(cart, requested.store);
  const total = money(context, getTotal(lines));
  const totals = {
    subtotalAmount: total,
    totalAmount: total,
    totalDutyAmount: null,
    totalTaxAmount: null,
  };
  const { countryCode, customer, email, phone } = cart.buyer;
  return {
    __typename: 'Cart',
    id: cart.id,
    createdAt: cart.createdAt,
    updatedAt: cart.updatedAt,
    checkoutUrl: `${context.storeUrl}/cart/c/${cart.token}?key=${cart.key}&locale=${context.language}`,
    totalQuantity: cart.lines.reduce((total, { quantity }) => total + quantity, 0),
    note: cart.note ?? null,
    attributes: cart.attributes,
    lines: (page: PageArguments) =>
      paginate(
        lines.map((pricedLine) => ({ ...pricedLine, id: pricedLine.line.id })),
        (line) => lineNode(context, cart, line),
        page,
      ),
    cost: totals,
    estimatedCost: totals,
    discountCodes: cart.discountCodes.map((code) => ({
      code,
      applicable: Boolean(discounts[code.toUpperCase()]),
    })),
    buyerIdentity: {
      countryCode,
      customer: customer ? buyerNode(customer.account) : null,
      email: email ?? null,
      phone: phone ?? null,
    },
  };
}
