import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/responses.generated';
import type {
  LegacyCart,
  LegacyCartItem,
  LegacyCartPayment,
  LegacyPromo,
} from '@framework/commerce-datasource/records/LegacyCart';
import type { LegacyPaymentCard } from '@framework/commerce-datasource/records/LegacyPayment';
import { stringGuard } from '@/core/guards/guards';
import { applyIfValid } from '@/core/utilities/applyIfValid';
import type {
  CheckoutFields,
  CorlaCart,
  CorlaCartItem,
  CorlaPayment,
  CorlaPromo,
} from '@/records/shop/CorlaCart';
import { corlaAddressLegacyToCorlaAddress } from './addresses';
import { corlaProductLegacyToCorlaProduct } from './products';
import { variantLegacyToVariant } from './variants';

type RawLine = CorlaCartItem['data'];
type LegacyItem = LegacyCartItem & { data?: RawLine; tags?: string[] };

/** The legacy cart, with the shop's own record if the app has stored it. */
export type CorlaCartLegacy = Omit<LegacyCart, 'items'> &
  CheckoutFields & {
    items: LegacyItem[];
    data?: CartApiObjectFragment;
  };

type CardLegacy = Partial<LegacyPaymentCard> & {
  creditCardExpired?: boolean;
  creditCardToken?: string;
  issueNumber?: string;
  validFromMonth?: number;
  validFromYear?: number;
};

const toPromo = ({ code, id, title, valid, value }: LegacyPromo): CorlaPromo => ({
  id,
  code,
  isValid: valid,
  title,
  value,
});

/** Omits card numbers and security codes. */
function toPayment({ amount, id, paymentCard, paymentMethodId }: LegacyCartPayment): CorlaPayment {
  const card: CardLegacy = paymentCard ?? {};
  return {
    amount,
    id,
    paymentMethod: {
      id: paymentMethodId ?? '',
      details: {
        cardType: card.cardType,
        creditCardToken: card.creditCardToken,
        expirationMonth: card.expirationMonth ?? 0,
        expirationYear: card.expirationYear ?? 0,
        holder: card.holder,
        isExpired: card.creditCardExpired,
        issueNumber: card.issueNumber,
        maskedNumber: card.maskedNumber,
        numberLastDigits: card.numberLastDigits,
        validFromMonth: card.validFromMonth,
        validFromYear: card.validFromYear,
        variant: 'card',
      },
    },
  };
}

const pickCheckoutFields = ({
  email,
  shippingAddress,
  shippingLine,
  subTotalPrice,
  totalPrice,
  totalTax,
}: CheckoutFields): CheckoutFields =>
  stringGuard(email) ? { email, shippingAddress, shippingLine, subTotalPrice, totalPrice, totalTax } : {};

export function corlaCartLegacyToCorlaCart(cart: CorlaCartLegacy): CorlaCart {
  const rawLines = new Map(
    cart.data?.lines.edges.flatMap(({ node }): [string, RawLine][] =>
      'id' in node ? [[node.id, node]] : [],
    ),
  );
  const toItem = (item: LegacyItem): CorlaCartItem => {
    const details = cart.productDetails?.find(({ handle }) => handle === item.handle);
    const variant = applyIfValid(item.variants?.[0], variantLegacyToVariant);
    // Sizes may have different prices, and the product's own price may be another size's.
    const selected = variant?.price && {
      originalPrice: variant.originalPrice,
      price: variant.price,
      variants: [variant],
    };
    const product = details && { ...corlaProductLegacyToCorlaProduct(details), ...selected };
    return {
      id: item.itemId,
      data: item.data ?? rawLines.get(item.itemId) ?? {},
      description: item.description,
      originalPrice: item.originalPrice,
      product,
      productId: item.productId,
      productImage: item.images[0],
      quantity: item.quantity,
      slug: item.handle,
      tags: 'tags' in item ? item.tags : product?.tags,
      totalPrice: item.totalPrice,
      variant,
    };
  };
  return {
    ...pickCheckoutFields(cart),
    ...(cart.data && { data: cart.data }),
    id: cart.id,
    items: cart.items.map(toItem),
    itemCount: cart.itemCount,
    subtotal: cart.subtotal,
    total: cart.total,
    taxTotal: cart.tax,
    shippingTotal: cart.shipping,
    webviewCheckoutUrl: cart.webviewCheckoutUrl,
    customer: cart.customerInfo,
    billingAddress: applyIfValid(cart.billingAddress, corlaAddressLegacyToCorlaAddress),
    promos: cart.promos?.map(toPromo),
    shipments: cart.shipments?.map(({ address, id, shippingMethod }) => ({
      id,
      address: corlaAddressLegacyToCorlaAddress(address),
      shippingMethod,
    })),
    payments: cart.payments?.map(toPayment),
  };
}
