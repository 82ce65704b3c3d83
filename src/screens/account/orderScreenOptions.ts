import { g } from '@/core/guards/g';
import { validate } from '@/core/guards/validate';
import { i18n, keys } from '@/i18n/i18n';
import { type RouteOptions, withTopBarTitle } from '@/navigation/screenOptions';

const hasOrderNumber = g.object({
  orderNumber: (value): value is string | number => ['string', 'number'].includes(typeof value),
});

/** The header of an order's screens. Its title is "Order 1001", or "Order" until the number is known. */
export const getOrderScreenOptions: RouteOptions = ({ route }) => {
  const { orderNumber = '' } = validate(route.params, hasOrderNumber) ?? {};
  return withTopBarTitle(`${i18n.string(keys.myOrders.order)} ${orderNumber}`.trim());
};
