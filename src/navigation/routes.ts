import { isOwnUrl } from '@framework/env/isOwnUrl';
import { isWebUrl } from '@platform/network/isWebUrl';
import { type Guarded, g, type Predicate } from '@/core/guards/g';
import { hasOwn } from '@/core/utilities/records';
import { keys } from '@/i18n/i18n';
import type { ScreenTheme } from '@/theme/ThemeProvider';
import { isWebPageType, type WebPageType } from './linking/webPageTypes';
import { getOrderTitle, getPageTitle, getWebPageTitle } from './screenTitles';

/*
 * The screens of the tabs. A new one needs a row here, and its component in `tabScreens.tsx`.
 *
 * Each tab has its own screens, and a copy of each shared screen, so that shoppers stay in the tab. In "ShopTab",
 * "ShopHome" is the first screen, and "ShopPDP" the copy of `PDP`, with the path "shop/PDP/:id".
 */

/** A screen of the tabs. */
export type ScreenDefinition = {
  /** A segment that begins with ":" is a parameter. The screen gets it as a string in `params`. */
  path: string;
  /** Checks all other parameters. Links may contain anything: if they fail, the screen shows "not found". */
  params?: Predicate<object>;
  /** A translation key, or a function of the parameters. Without a header, only screen readers announce the title. */
  title: string | ((params?: object) => string);
  /** Whether it has the app's header, with the title and the back button. */
  hasHeader?: boolean;
  /** The colors of the screen, and of the bars and fallbacks around it. Light by default. */
  theme?: ScreenTheme;
  /** Its name in crash reports, or "" for none. By default, the screen's name in capitals. */
  sentryLabel?: string;
};

type Definitions = Record<string, ScreenDefinition>;

const isStringOrNumber = (value: unknown): value is string | number | undefined =>
  value === undefined || typeof value === 'string' || typeof value === 'number';

const isOwnUrlParam = (value: unknown): value is string => typeof value === 'string' && isOwnUrl(value);

const isWebPage = g.object({
  /** Only a web URL, since others, such as `javascript:`, could run code in the app. */
  uri: (value): value is string => typeof value === 'string' && isWebUrl(value),
  /** Runs before each page's content loads. It comes from the app's own screens, never from a link. */
  injectedJavaScriptBeforeContentLoaded: g.string().optional(),
});

const discoverScreens = {
  DiscoverHome: { path: 'discover', title: keys.screenTitles.tabs.discover, sentryLabel: 'DISCOVER' },
  DiscoverStory: { path: 'discover/:id', title: keys.screenTitles.tabs.discover, sentryLabel: '' },
} as const satisfies Definitions;

const shopScreens = {
  ShopHome: { path: 'shop', title: keys.screenTitles.menu, sentryLabel: 'MENU' },
  ShopCategory: { path: 'shop/category/:categoryId', title: keys.screenTitles.shop, sentryLabel: 'MENU' },
  Brands: { path: 'shop/brands', title: keys.screenTitles.brands, hasHeader: true },
} as const satisfies Definitions;

const drawingsScreens = {
  DrawingsHome: {
    path: 'drawings',
    params: g.object({ initialStep: g.unknown() }),
    title: keys.screenTitles.drawings,
    sentryLabel: 'DRAWINGS',
  },
  DrawingCheckout: {
    path: 'drawings/checkout',
    params: g.object({ drawingId: g.unknown().optional(), uri: isOwnUrlParam }),
    title: keys.screenTitles.checkout,
    sentryLabel: 'DRAWINGCHECKOUTWEBVIEW',
  },
} as const satisfies Definitions;

const cartScreens = {
  CartHome: { path: 'cart', title: keys.tabTitles.cart, sentryLabel: 'CART' },
  CheckoutWebView: { path: 'cart/checkout-webview', title: keys.screenTitles.checkout, hasHeader: true },
} as const satisfies Definitions;

const accountScreens = {
  AccountHome: {
    path: 'loyalty',
    params: g.object({ idTab: g.unknown(), initialSection: g.unknown() }),
    title: keys.id.tabs.loyalty,
    theme: 'dark',
    sentryLabel: 'ID',
  },
  QR: {
    path: 'id/qr',
    /** Whether to open the scanner instead of the member's own code. */
    params: g.object({ scan: g.unknown() }),
    title: keys.id.user.yourQrCode,
  },
  MyIcons: { path: 'id/myicons', title: keys.screenTitles.myIcons, theme: 'dark' },
  IconDetail: { path: 'id/myicons/:offerId', title: keys.screenTitles.myIcons, theme: 'dark' },
  EarlyAccess: {
    path: 'id/earlyAccess',
    title: keys.id_v2.loyalty.earlyAccess.title,
    theme: 'dark',
    sentryLabel: 'LOYALTY',
  },
  ExclusiveAccess: {
    path: 'id/exclusiveAccess',
    title: keys.id_v2.loyalty.exclusiveAccess.title,
    theme: 'dark',
    sentryLabel: 'LOYALTY',
  },
  MyContent: { path: 'id/exclusiveContent', title: keys.id.content.title, theme: 'dark' },
  ContentDetail: { path: 'id/exclusiveContent/:offerId', title: () => '', hasHeader: true },
  Offer: { path: 'id/offer/:offerId', title: () => '', hasHeader: true },
  Achievements: { path: 'id/achievements', title: keys.id_v2.loyalty.achievements.title, theme: 'dark' },
  Moments: { path: 'id/moments', title: keys.id_v2.loyalty.moments.title, theme: 'dark' },
  MomentDetails: {
    path: 'id/moment/:momentId',
    title: keys.id_v2.loyalty.moments.title,
    theme: 'dark',
    sentryLabel: 'MOMENT',
  },
  LinkAccounts: {
    path: 'id/linkAccounts',
    title: keys.id_v2.loyalty.linkAccounts.title,
    theme: 'dark',
    sentryLabel: 'LINKACCOUNT',
  },
  NibbetRedeemQR: {
    path: 'id/nibbet/qr',
    params: g.object({ redeem: g.unknown() }),
    title: keys.screenTitles.nibbetRedeemQR,
  },
  FriendsAndFamily: {
    path: 'account/friendsAndFamily',
    title: keys.id_v2.loyalty.manageFriendsFamily.title,
    theme: 'dark',
    // The same as for `LinkAccounts`.
    sentryLabel: 'LINKACCOUNT',
  },
  DiscountBenefits: {
    path: 'account/discountBenefits',
    title: keys.id_v2.loyalty.discountBenefits.title,
    theme: 'dark',
  },
  LoyaltyDiscoverStory: { path: 'id/discover/:id', title: keys.screenTitles.tabs.discover, sentryLabel: '' },
  LoyaltyWebView: {
    path: 'id/external',
    params: isWebPage,
    title: getPageTitle(keys.screenTitles.id),
    hasHeader: true,
    theme: 'dark',
    sentryLabel: 'WEBVIEW',
  },
  AccountDetails: {
    path: 'account/details',
    title: keys.id_v2.settings.sections.accountDetails,
    hasHeader: true,
  },
  PersonalDetails: { path: 'account/personal-details', title: keys.accountDetails.personalDetails },
  AddressBook: { path: 'account/address-book', title: keys.accountDetails.addressBook, hasHeader: true },
  AddAddress: {
    path: 'account/address-book/add-address',
    title: keys.addressBookComponent.addAddress,
    hasHeader: true,
  },
  EditAddress: {
    path: 'account/address-book/edit',
    params: g.object({ addressId: g.string() }),
    title: keys.accountDetails.editAddress,
    hasHeader: true,
  },
  Currency: {
    path: 'account/currency',
    params: g.object({ isForBag: g.unknown().optional() }),
    title: keys.accountDetails.currency,
  },
  MyPreferences: { path: 'account/my-preferences', title: keys.id_v2.settings.links.shoppingPreferences },
  AppSettings: { path: 'account/app-settings', title: keys.accountDetails.appSettings },
  MyRegion: { path: 'account/region', title: keys.id.region.title },
  Help: { path: 'account/help', title: keys.accountDetails.help, hasHeader: true },
  Orders: {
    path: 'account/orders',
    title: keys.screenTitles.orderHistory,
    theme: 'dark',
    sentryLabel: 'MYORDERS',
  },
  ViewReturns: {
    path: 'account/order/:orderId/returns',
    params: g.object({ orderNumber: g.string().optional() }),
    title: getOrderTitle,
    hasHeader: true,
    theme: 'dark',
  },
  CorlaWebView: {
    path: 'corla-webview/:type',
    params: g.object({
      type: (type): type is WebPageType | undefined => type === undefined || isWebPageType(type),
      /** Added to the URL of the page. */
      queries: g.record(g.string()).optional(),
    }),
    title: getWebPageTitle,
    hasHeader: true,
  },
} as const satisfies Definitions;

/** The screens that every tab has a copy of. The path begins with the tab's name. */
const sharedScreens = {
  Cart: { path: 'cart', title: keys.screenTitles.tabs.bag },
  /** The page of a drawing, also before its start and after its end. */
  DrawingLaunched: { path: 'drawingsLaunched/:drawingId', title: keys.drawing.drawingInfo },
  ExternalWebView: {
    path: 'external',
    params: isWebPage,
    title: getPageTitle(),
    hasHeader: true,
    sentryLabel: 'WEBVIEW',
  },
  LoyaltyPIP: {
    path: 'id/pindex/:categoryId',
    params: g.object({ product_type: g.unknown(), relatedCollectionsHandle: g.string().optional() }),
    title: keys.screenTitles.tabs.discover,
    sentryLabel: 'PIP',
  },
  MyFavorites: { path: 'favorites', title: keys.id.favorites.title, hasHeader: true },
  OrderDetails: {
    path: 'order/:orderId',
    params: g.object({ orderNumber: g.string().optional(), shopifyId: g.string().optional() }),
    title: getOrderTitle,
    hasHeader: true,
    theme: 'dark',
    sentryLabel: 'MYORDERDETAILS',
  },
  PDP: {
    /** The product's handle or id. `productId` takes precedence. */
    path: 'PDP/:id',
    params: g.object({
      productId: isStringOrNumber,
      /** The collection that the shopper comes from. */
      categoryId: isStringOrNumber,
    }),
    title: keys.screenTitles.shop,
  },
  PIP: {
    path: 'pindex/:categoryId',
    params: g.object({ product_type: g.unknown(), refinements: g.unknown() }),
    title: keys.screenTitles.shop,
  },
  PIPSearch: { path: 'query', params: g.object({ keyword: g.unknown() }), title: keys.screenTitles.search },
} as const satisfies Definitions;

const tabs = {
  DiscoverTab: discoverScreens,
  ShopTab: shopScreens,
  DrawingsTab: drawingsScreens,
  CartTab: cartScreens,
  AccountTab: accountScreens,
};

export const screens = {
  ...discoverScreens,
  ...shopScreens,
  ...drawingsScreens,
  ...cartScreens,
  ...accountScreens,
  ...sharedScreens,
};

type Screens = typeof screens;
export type ScreenName = keyof Screens;
export type RootTabName = keyof typeof tabs;

type PathParameter<Path> = Path extends `${string}:${infer Name}/${string}`
  ? Name
  : Path extends `${string}:${infer Name}`
    ? Name
    : never;

/** The parameters that a screen gets: those of its path, and those that its guard has checked. */
export type ScreenParams<N extends ScreenName> = Record<PathParameter<Screens[N]['path']>, string> &
  (Screens[N] extends { params: infer Guard } ? Guarded<Guard> : object);

/** A screen in a tab. */
export type TabRoute = ScreenDefinition & { name: string; tab: RootTabName; screen: ScreenName };

export const isRootTabName = (routeName: string): routeName is RootTabName => hasOwn(tabs, routeName);

/** Copies whose path doesn't begin with the tab's name, because published links use it that way. */
const UNPREFIXED = new Set(['AccountLoyaltyPIP', 'DiscoverExternalWebView', 'DrawingsDrawingLaunched']);

const createRoutes = (tab: RootTabName, definitions: Definitions, prefix = ''): TabRoute[] =>
  Object.keys(definitions)
    .filter((name) => hasOwn(screens, name))
    .map((screen) => {
      const definition: ScreenDefinition = screens[screen];
      const name = `${prefix}${screen}`;
      const isPrefixed = prefix && !UNPREFIXED.has(name);
      const path = isPrefixed ? `${prefix.toLowerCase()}/${definition.path}` : definition.path;
      return { sentryLabel: screen.toUpperCase(), ...definition, name, path, screen, tab };
    });

/** The routes of all tabs. Each tab's begin with its first screen. */
export const tabRoutes = Object.keys(tabs)
  .filter(isRootTabName)
  .flatMap((tab) => [
    ...createRoutes(tab, tabs[tab]),
    ...createRoutes(tab, sharedScreens, tab.replace('Tab', '')),
  ]);

const routesByName = new Map(tabRoutes.map((route) => [route.name, route]));

export const getTabRoute = (routeName = ''): TabRoute | undefined => routesByName.get(routeName);

/** Returns the route of a tab's first screen: "ShopHome" for "ShopTab". */
export const getTabRoot = (tab: RootTabName): string => tab.replace('Tab', 'Home');

/** Returns a tab's copy of a shared screen. A route that only another tab has stays the same. */
export const getRouteInTab = (route: TabRoute, tab?: RootTabName): TabRoute =>
  tabRoutes.find((copy) => copy.tab === tab && copy.screen === route.screen) ?? route;
