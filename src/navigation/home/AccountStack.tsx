import { i18n, keys } from '@/i18n/i18n';
import { withRouteParamTitle, withTopBarTitle } from '@/navigation/screenOptions';
import { getCorlaWebViewOptions } from '@/navigation/webPageOptions';
import { createStackScreens } from './createStackScreens';
import { getOrderOptions } from './sharedScreenOptions';
import { titled, withTopBar } from './stackOptions';
import { TabStack } from './TabStack';

const screens = createStackScreens('Account', {
  AccountHome: titled(() => keys.id.tabs.loyalty),
  AccountDetails: withTopBar(() => keys.id_v2.settings.sections.accountDetails),
  Currency: titled(() => keys.accountDetails.currency),
  PersonalDetails: titled(() => keys.accountDetails.personalDetails),
  AddressBook: withTopBar(() => keys.accountDetails.addressBook),
  AddAddress: withTopBar(() => keys.addressBookComponent.addAddress),
  EditAddress: withTopBar(() => keys.accountDetails.editAddress),
  MyPreferences: titled(() => keys.id_v2.settings.links.shoppingPreferences),
  AppSettings: titled(() => keys.accountDetails.appSettings),
  MyRegion: titled(() => keys.id.region.title),
  Help: withTopBar(() => keys.accountDetails.help),
  Orders: titled(() => keys.screenTitles.orderHistory),
  ViewReturns: getOrderOptions,
  QR: titled(() => keys.id.user.yourQrCode),
  MyIcons: titled(() => keys.screenTitles.myIcons),
  IconDetail: titled(() => keys.screenTitles.myIcons),
  EarlyAccess: titled(() => keys.id_v2.loyalty.earlyAccess.title),
  ExclusiveAccess: titled(() => keys.id_v2.loyalty.exclusiveAccess.title),
  MyContent: titled(() => keys.id.content.title),
  Achievements: titled(() => keys.id_v2.loyalty.achievements.title),
  Moments: titled(() => keys.id_v2.loyalty.moments.title),
  MomentDetails: titled(() => keys.id_v2.loyalty.moments.title),
  LinkAccounts: titled(() => keys.id_v2.loyalty.linkAccounts.title),
  NibbetRedeemQR: titled(() => keys.screenTitles.nibbetRedeemQR),
  FriendsAndFamily: titled(() => keys.id_v2.loyalty.manageFriendsFamily.title),
  DiscountBenefits: titled(() => keys.id_v2.loyalty.discountBenefits.title),
  LoyaltyDiscoverStory: titled(() => keys.screenTitles.tabs.discover),
  LoyaltyWebView: (scene) =>
    withRouteParamTitle(i18n.string(keys.screenTitles.id), { useTopBar: true, theme: 'darkMode' })(scene),
  ContentDetail: () => withTopBarTitle(''),
  Offer: () => withTopBarTitle(''),
  CorlaWebView: getCorlaWebViewOptions,
});

export const AccountStack = () => <TabStack screens={screens} tab="AccountTab" />;
