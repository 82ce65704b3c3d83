import { hasOwn } from '@/core/utilities/records';
import AccountDetails from '@/screens/account/AccountDetails/route';
import AddAddress from '@/screens/account/AddAddress/route';
import AddressBook from '@/screens/account/AddressBook/route';
import AppSettings from '@/screens/account/AppSettings/route';
import Currency from '@/screens/account/Currency/route';
import EditAddress from '@/screens/account/EditAddress/route';
import Help from '@/screens/account/Help/route';
import MyPreferences from '@/screens/account/MyPreferences/route';
import MyRegion from '@/screens/account/MyRegion/route';
import OrderDetails from '@/screens/account/OrderDetails/route';
import Orders from '@/screens/account/Orders/route';
import PersonalDetails from '@/screens/account/PersonalDetails/route';
import ViewReturns from '@/screens/account/ViewReturns/route';
import Cart from '@/screens/bag/Cart/route';
import CartHome from '@/screens/bag/CartHome/route';
import CheckoutWebView from '@/screens/bag/CheckoutWebView/route';
import DiscoverHome from '@/screens/discover/DiscoverHome/route';
import DiscoverStory from '@/screens/discover/DiscoverStory/route';
import DrawingCheckout from '@/screens/drawings/DrawingCheckout/route';
import DrawingLaunched from '@/screens/drawings/DrawingLaunched/route';
import DrawingsHome from '@/screens/drawings/DrawingsHome/route';
import AccountHome from '@/screens/id/AccountHome/route';
import Achievements from '@/screens/id/Achievements/route';
import ContentDetail from '@/screens/id/ContentDetail/route';
import DiscountBenefits from '@/screens/id/DiscountBenefits/route';
import EarlyAccess from '@/screens/id/EarlyAccess/route';
import ExclusiveAccess from '@/screens/id/ExclusiveAccess/route';
import FriendsAndFamily from '@/screens/id/FriendsAndFamily/route';
import IconDetail from '@/screens/id/IconDetail/route';
import LinkAccounts from '@/screens/id/LinkAccounts/route';
import LoyaltyWebView from '@/screens/id/LoyaltyWebView/route';
import MomentDetails from '@/screens/id/MomentDetails/route';
import Moments from '@/screens/id/Moments/route';
import MyContent from '@/screens/id/MyContent/route';
import MyFavorites from '@/screens/id/MyFavorites/route';
import MyIcons from '@/screens/id/MyIcons/route';
import NibbetRedeemQR from '@/screens/id/NibbetRedeemQR/route';
import Offer from '@/screens/id/Offer/route';
import QR from '@/screens/id/QR/route';
import PDP from '@/screens/product/PDP/route';
import Brands from '@/screens/shop/Brands/route';
import LoyaltyPIP from '@/screens/shop/LoyaltyPIP/route';
import PIP from '@/screens/shop/PIP/route';
import PIPSearch from '@/screens/shop/PIPSearch/route';
import ShopCategory from '@/screens/shop/ShopCategory/route';
import ShopHome from '@/screens/shop/ShopHome/route';
import CorlaWebView from '@/screens/web/CorlaWebView/route';
import ExternalWebView from '@/screens/web/ExternalWebView/route';
import type { Screen } from './defineScreen';
import {
  getSharedScreenName,
  type SharedRouteName,
  type SharedScreenName,
  type StackRouteName,
} from './routes';

/** The names of the tabs' screens: route names for a tab's own screens, short names for shared ones. */
type TabScreenName = Exclude<StackRouteName, SharedRouteName> | SharedScreenName;

/**
 * The screen of each name, from the `route.ts` in its folder. The compiler requires an entry for each route in
 * `routes.ts`.
 */
const screens: Record<TabScreenName, Screen> = {
  DiscoverHome,
  DiscoverStory,
  LoyaltyDiscoverStory: DiscoverStory,
  ShopHome,
  ShopCategory,
  PIPSearch,
  Brands,
  PIP,
  LoyaltyPIP,
  DrawingsHome,
  DrawingCheckout,
  DrawingLaunched,
  CartHome,
  Cart,
  CheckoutWebView,
  PDP,
  AccountHome,
  QR,
  MyIcons,
  IconDetail,
  EarlyAccess,
  ExclusiveAccess,
  MyContent,
  ContentDetail,
  Offer,
  Achievements,
  Moments,
  MomentDetails,
  LinkAccounts,
  NibbetRedeemQR,
  FriendsAndFamily,
  DiscountBenefits,
  LoyaltyWebView,
  MyFavorites,
  AccountDetails,
  Currency,
  PersonalDetails,
  AddressBook,
  AddAddress,
  EditAddress,
  MyPreferences,
  AppSettings,
  MyRegion,
  Help,
  Orders,
  OrderDetails,
  ViewReturns,
  CorlaWebView,
  ExternalWebView,
};

/** Returns the screen of a route. All copies of a shared screen have the same entry. */
export const getTabScreen = (routeName: string): Screen => {
  const name = getSharedScreenName(routeName) ?? routeName;
  if (!hasOwn(screens, name)) throw new Error(`No tab has a screen "${name}".`);
  return screens[name];
};
