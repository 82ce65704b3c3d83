import type { Cart } from '../cart/cart';
import { discounts } from '../cart/carts';
import { currencyOfCart, getTotal, type PricedLine, priceLines } from '../cart/pricing';
import { type PageArguments, paginate } from '../connection';
import { money, type RequestContext } from '../scope';
import { getId } from '../store';
import { customerNode } from './customer';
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
  scope: RequestContext,
  cart: Cart,
  { line, product, variant, unit, subtotal, discount }: PricedLine,
) {
  const { id, quantity, attributes, sellingPlanId } = line;
  const unitPrice = money(scope, unit);
  const code = cart.discountCodes.find((cartCode) => discounts[cartCode.toUpperCase()]);
  return {
    __typename: 'CartLine',
    id,
    quantity,
    attributes,
    merchandise: variantNode(scope, product, variant),
    estimatedCost: {
      subtotalAmount: money(scope, subtotal),
      totalAmount: money(scope, subtotal - discount),
    },
    discountAllocations: discount
      ? [
          {
            ...(code
              ? { __typename: 'CartCodeDiscountAllocation', code }
              : { __typename: 'CartAutomaticDiscountAllocation', title: 'Member price' }),
            discountedAmount: money(scope, discount),
          },
        ]
      : [],
    sellingPlanAllocation: sellingPlanId
      ? {
          sellingPlan: sellingPlan(scope),
          priceAdjustments: [
            { price: unitPrice, compareAtPrice: unitPrice, perDeliveryPrice: unitPrice, unitPrice: null },
          ],
        }
      : null,
  };
}

export function cartNode(requested: RequestContext, cart: Cart) {
  const scope = { ...requested, currency: currencyOfCart(cart) };
  const lines = priceLines(cart, requested.store);
  const total = money(scope, getTotal(lines));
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
    checkoutUrl: `${scope.storeUrl}/cart/c/${cart.token}?key=${cart.key}&locale=${scope.language}`,
    totalQuantity: cart.lines.reduce((total, { quantity }) => total + quantity, 0),
    note: cart.note ?? null,
    attributes: cart.attributes,
    lines: (page: PageArguments) =>
      paginate(
        lines.map((pricedLine) => ({ ...pricedLine, id: pricedLine.line.id })),
        (line) => lineNode(scope, cart, line),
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
      customer: customer ? customerNode(scope, customer.account, customer.accessToken) : null,
      email: email ?? null,
      phone: phone ?? null,
    },
  };
}
