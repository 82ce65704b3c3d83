import { useRoute } from '@react-navigation/native';
import type { ComponentType } from 'react';
import { LazyPDP } from '@/screens/product/PDP/LazyPDP';
import { LazyPIP } from '@/screens/shop/PIP/LazyPIP';
import { NotFound } from '@/screens/web/NotFound/NotFound';
import { type LazyScreen, lazyScreen } from './lazyScreen';
import { type ScreenDefinition, type ScreenName, type ScreenParams, screens } from './routes';

/** The components of the screens in `routes.ts`. Their code loads when they are first opened. */
const components: { [N in ScreenName]: LazyScreen<{ params: ScreenParams<N> }> } = {
  DiscoverHome: lazyScreen(() => import('@/screens/discover/DiscoverHome/DiscoverHome')),
  DiscoverStory: lazyScreen(() => import('@/screens/discover/DiscoverStory/DiscoverStory')),
  ShopHome: lazyScreen(() => import('@/screens/shop/ShopHome/ShopHome')),
  ShopCategory: lazyScreen(() => import('@/screens/shop/ShopCategory/ShopCategory')),
  Brands: lazyScreen(() => import('@/screens/shop/Brands/Brands')),
  DrawingsHome: lazyScreen(() => import('@/screens/drawings/DrawingsHome/Drawings')),
  DrawingCheckout: lazyScreen(() => import('@/screens/drawings/DrawingCheckout/DrawingCheckout')),
  CartHome: lazyScreen(() => import('@/screens/bag/Cart/Cart')),
  CheckoutWebView: lazyScreen(() => import('@/screens/bag/CheckoutWebView/CheckoutWebView')),
  AccountHome: lazyScreen(() => import('@/screens/id/AccountHome/AccountHome')),
  QR: lazyScreen(() => import('@/screens/id/QR/QR')),
  MyIcons: lazyScreen(() => import('@/screens/id/MyIcons/MyIcons')),
  IconDetail: lazyScreen(() => import('@/screens/id/IconDetail/IconDetail')),
  EarlyAccess: lazyScreen(() => import('@/screens/id/EarlyAccess/EarlyAccess')),
  ExclusiveAccess: lazyScreen(() => import('@/screens/id/ExclusiveAccess/ExclusiveAccess')),
  MyContent: lazyScreen(() => import('@/screens/id/MyContent/MyContent')),
  ContentDetail: lazyScreen(() => import('@/screens/id/ContentDetail/ContentDetail')),
  Offer: lazyScreen(() => import('@/screens/id/Offer/Offer')),
  Achievements: lazyScreen(() => import('@/screens/id/Achievements/Achievements')),
  Moments: lazyScreen(() => import('@/screens/id/Moments/Moments')),
  MomentDetails: lazyScreen(() => import('@/screens/id/MomentDetails/MomentDetails')),
  LinkAccounts: lazyScreen(() => import('@/screens/id/LinkAccounts/LinkAccounts')),
  NibbetRedeemQR: lazyScreen(() => import('@/screens/id/NibbetRedeemQR/NibbetRedeemQR')),
  FriendsAndFamily: lazyScreen(() => import('@/screens/id/FriendsAndFamily/FriendsAndFamily')),
  DiscountBenefits: lazyScreen(() => import('@/screens/id/DiscountBenefits/DiscountBenefits')),
  LoyaltyDiscoverStory: lazyScreen(() => import('@/screens/discover/DiscoverStory/DiscoverStory')),
  LoyaltyWebView: lazyScreen(() => import('@/screens/web/ExternalWebView/WebView')),
  AccountDetails: lazyScreen(() => import('@/screens/account/AccountDetails/AccountDetails')),
  PersonalDetails: lazyScreen(() => import('@/screens/account/PersonalDetails/PersonalDetails')),
  AddressBook: lazyScreen(() => import('@/screens/account/AddressBook/AddressBook')),
  AddAddress: lazyScreen(() => import('@/screens/account/AddAddress/AddAddress')),
  EditAddress: lazyScreen(() => import('@/screens/account/EditAddress/EditAddress')),
  Currency: lazyScreen(() => import('@/screens/account/Currency/Currency')),
  MyPreferences: lazyScreen(() => import('@/screens/account/MyPreferences/MyPreferences')),
  AppSettings: lazyScreen(() => import('@/screens/account/AppSettings/AppSettings')),
  MyRegion: lazyScreen(() => import('@/screens/account/MyRegion/MyRegion')),
  Help: lazyScreen(() => import('@/screens/account/Help/Help')),
  Orders: lazyScreen(() => import('@/screens/account/Orders/Orders')),
  ViewReturns: lazyScreen(() => import('@/screens/account/ViewReturns/ViewReturns')),
  CorlaWebView: lazyScreen(() => import('@/screens/web/CorlaWebView/CorlaWebView')),
  Cart: lazyScreen(() => import('@/screens/bag/Cart/Cart')),
  DrawingLaunched: lazyScreen(() => import('@/screens/drawings/DrawingLaunched/DrawingLaunched')),
  ExternalWebView: lazyScreen(() => import('@/screens/web/ExternalWebView/WebView')),
  LoyaltyPIP: lazyScreen(() => import('@/screens/shop/LoyaltyPIP/LoyaltyPIP')),
  MyFavorites: lazyScreen(() => import('@/screens/id/MyFavorites/MyFavorites')),
  OrderDetails: lazyScreen(() => import('@/screens/account/OrderDetails/OrderDetails')),
  PDP: LazyPDP,
  PIP: LazyPIP,
  PIPSearch: lazyScreen(() => import('@/screens/shop/PIPSearch/PIPSearch')),
};

const hasParamsOf = <N extends ScreenName>(screen: N, params: object): params is ScreenParams<N> => {
  const { params: isValid }: ScreenDefinition = screens[screen];
  return !isValid || isValid(params);
};

/** A screen with the parameters of its route, or "not found" if they fail the guard. */
export function CheckedScreen<N extends ScreenName>({ screen }: { screen: N }) {
  const { params = {} } = useRoute();
  const Component: ComponentType<{ params: ScreenParams<N> }> = components[screen];
  return hasParamsOf(screen, params) ? <Component params={params} /> : <NotFound />;
}

export const prefetchScreen = (screen: ScreenName): Promise<void> => components[screen].prefetch();
