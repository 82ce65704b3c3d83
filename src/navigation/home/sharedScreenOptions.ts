import type { ParamListBase, RouteProp } from '@react-navigation/native';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { g } from '@/core/guards/g';
import { validate } from '@/core/guards/validate';
import { i18n, keys } from '@/i18n/i18n';
import type { SharedScreenName } from '@/navigation/routes';
import { withRouteParamTitle, withTopBarTitle } from '@/navigation/screenOptions';
import { titled, withTopBar } from './stackOptions';
import type { StackScreen } from './TabStack';

const hasOrderNumber = g.object({
  orderNumber: (value): value is string | number => ['string', 'number'].includes(typeof value),
});

/** "Order 1001", or "Order" while the number is not known. */
export function getOrderOptions({
  route,
}: {
  route: RouteProp<ParamListBase>;
}): NativeStackNavigationOptions {
  const { orderNumber = '' } = validate(route.params, hasOrderNumber) ?? {};
  return withTopBarTitle(`${i18n.string(keys.myOrders.order)} ${orderNumber}`.trim(), 'darkMode');
}

export const sharedScreenOptions: Record<SharedScreenName, StackScreen['options']> = {
  Cart: titled(() => keys.screenTitles.tabs.bag),
  DrawingLaunched: titled(() => keys.drawing.drawingInfo),
  ExternalWebView: withRouteParamTitle('', { useTopBar: true }),
  LoyaltyPIP: titled(() => keys.screenTitles.tabs.discover),
  MyFavorites: withTopBar(() => keys.id.favorites.title),
  OrderDetails: getOrderOptions,
  PDP: titled(() => keys.screenTitles.shop),
  PIP: titled(() => keys.screenTitles.shop),
};
