import { g } from '@/core/guards/g';
import { validate } from '@/core/guards/validate';
import { i18n, keys } from '@/i18n/i18n';
import type { SharedScreenName } from '@/navigation/routes';
import { type RouteOptions, withRouteParamTitle, withTopBarTitle } from '@/navigation/screenOptions';
import { titled, withTopBar } from './stackOptions';

const hasOrderNumber = g.object({
  orderNumber: (value): value is string | number => ['string', 'number'].includes(typeof value),
});

/** "Order 1001", or "Order" while the number is not known. */
export const getOrderOptions: RouteOptions = ({ route }) => {
  const { orderNumber = '' } = validate(route.params, hasOrderNumber) ?? {};
  return withTopBarTitle(`${i18n.string(keys.myOrders.order)} ${orderNumber}`.trim(), 'darkMode');
};

export const sharedScreenOptions: Record<SharedScreenName, RouteOptions> = {
  Cart: titled(() => keys.screenTitles.tabs.bag),
  DrawingLaunched: titled(() => keys.drawing.drawingInfo),
  ExternalWebView: withRouteParamTitle('', { useTopBar: true }),
  LoyaltyPIP: titled(() => keys.screenTitles.tabs.discover),
  MyFavorites: withTopBar(() => keys.id.favorites.title),
  OrderDetails: getOrderOptions,
  PDP: titled(() => keys.screenTitles.shop),
  PIP: titled(() => keys.screenTitles.shop),
};
