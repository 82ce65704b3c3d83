/* The names of all routes, by tab, and functions that find a route's tab. */

export const ROOT_TAB_NAME = {
  DISCOVER_TAB: 'DiscoverTab',
  SHOP_TAB: 'ShopTab',
  DRAWINGS_TAB: 'DrawingsTab',
  CART_TAB: 'CartTab',
  ACCOUNT_TAB: 'AccountTab',
} as const;

export type RootTabName = (typeof ROOT_TAB_NAME)[keyof typeof ROOT_TAB_NAME];

export const NAVIGATION_REGISTRY = {
  DiscoverTab: {
    sharedPathPrefix: 'discover',
    sharedRoutePrefix: 'Discover',
    tabRootPath: 'discover',
    tabRootRoute: 'DiscoverHome',
  },
  ShopTab: {
    sharedPathPrefix: 'shop',
    sharedRoutePrefix: 'Shop',
    tabRootPath: 'shop',
    tabRootRoute: 'ShopHome',
  },
  DrawingsTab: {
    sharedPathPrefix: 'drawings',
    sharedRoutePrefix: 'Drawings',
    tabRootPath: 'drawings',
    tabRootRoute: 'DrawingsHome',
  },
  CartTab: {
    sharedPathPrefix: 'cart',
    sharedRoutePrefix: 'Cart',
    tabRootPath: 'cart',
    tabRootRoute: 'CartHome',
  },
  AccountTab: {
    sharedPathPrefix: 'account',
    sharedRoutePrefix: 'Account',
    tabRootPath: 'loyalty',
    tabRootRoute: 'AccountHome',
  },
} as const satisfies Record<RootTabName, Record<string, string>>;

type Registry = typeof NAVIGATION_REGISTRY;
type RegistryField = keyof Registry[RootTabName];

/** The prefix of a tab's shared screens: "Shop" in "ShopPDP". */
export type SharedRoutePrefix = Registry[RootTabName]['sharedRoutePrefix'];

function mapTabs<F extends RegistryField>(field: F): { [T in RootTabName]: Registry[T][F] } {
  const entries = Object.entries(NAVIGATION_REGISTRY).map(([tab, record]) => [tab, record[field]]);
  return Object.fromEntries(entries);
}

export const SHARED_PATH_PREFIX_BY_TAB = mapTabs('sharedPathPrefix');
export const SHARED_ROUTE_PREFIX_BY_TAB = mapTabs('sharedRoutePrefix');
export const TAB_ROOT_PATH_BY_TAB = mapTabs('tabRootPath');
export const TAB_ROOT_ROUTE_BY_TAB = mapTabs('tabRootRoute');
export const SHARED_PATH_PREFIXES = [...new Set(Object.values(SHARED_PATH_PREFIX_BY_TAB))];

/** The screens that every tab has a copy of, so that the shopper stays in the same tab. */
const SHARED_SCREENS = {
  Cart: 'cart',
  /** The page of a drawing, also before its start and after its end. */
  DrawingLaunched: 'drawingsLaunched/:drawingId',
  ExternalWebView: 'external',
  LoyaltyPIP: 'id/pindex/:categoryId',
  MyFavorites: 'favorites',
  OrderDetails: 'order/:orderId',
  PDP: 'PDP/:id',
  PIP: 'pindex/:categoryId',
  PIPSearch: 'query',
} as const;

export type SharedScreenName = keyof typeof SHARED_SCREENS;
export type SharedRouteName = `${SharedRoutePrefix}${SharedScreenName}`;

const isSharedScreenName = (name: string): name is SharedScreenName => Object.hasOwn(SHARED_SCREENS, name);

export const SHARED_SCREEN_NAMES = Object.keys(SHARED_SCREENS).filter(isSharedScreenName);

/** The last fixed segment of each shared screen's path, which identifies such a path. */
export const SHARED_ROUTE_PATH_SEGMENTS = Object.values(SHARED_SCREENS).map((pattern) =>
  pattern.split('/').findLast((segment) => !segment.startsWith(':')),
);

/** Copies whose path doesn't start with a tab, because published links use it that way. */
const UNPREFIXED: Partial<Record<SharedRouteName, true>> = {
  AccountLoyaltyPIP: true,
  DiscoverExternalWebView: true,
  DrawingsDrawingLaunched: true,
};

type SharedLinkingConfig<P extends SharedRoutePrefix> = Record<`${P}${SharedScreenName}`, string>;

/** Returns the path patterns of one tab's shared screens. */
export function createSharedLinkingConfig<P extends SharedRoutePrefix>(prefix: P): SharedLinkingConfig<P> {
  const tab = Object.values(NAVIGATION_REGISTRY).find(
    ({ sharedRoutePrefix }) => sharedRoutePrefix === prefix,
  );
  const entries = SHARED_SCREEN_NAMES.map((screen) => {
    const pattern = SHARED_SCREENS[screen];
    const route: SharedRouteName = `${prefix}${screen}`;
    return [route, UNPREFIXED[route] ? pattern : `${tab?.sharedPathPrefix}/${pattern}`];
  });
  return Object.fromEntries(entries);
}

type SharedRouteConfig<P extends SharedRoutePrefix> = {
  [S in SharedScreenName as `${Uppercase<P>}_${S}`]: `${P}${S}`;
};

/** Returns the route constants of one tab's shared screens. */
export function createSharedRouteConfig<P extends SharedRoutePrefix>(prefix: P): SharedRouteConfig<P> {
  const entries = SHARED_SCREEN_NAMES.map((screen) => [
    `${prefix.toUpperCase()}_${screen}`,
    `${prefix}${screen}`,
  ]);
  return Object.fromEntries(entries);
}

export const TABS_STACK = ROOT_TAB_NAME;

export const DISCOVER_STACK = {
  DISCOVER: 'DiscoverHome',
  DISCOVER_STORY: 'DiscoverStory',
  ...createSharedRouteConfig('Discover'),
} as const;

export const SHOP_STACK = {
  SHOP_HOME: 'ShopHome',
  SHOP_CATEGORY: 'ShopCategory',
  BRANDS: 'Brands',
  ...createSharedRouteConfig('Shop'),
} as const;

export const DRAWINGS_STACK = {
  DRAWINGS_HOME: 'DrawingsHome',
  DRAWING_CHECKOUT: 'DrawingCheckout',
  ...createSharedRouteConfig('Drawings'),
} as const;

export const CART_STACK = {
  CART_HOME: 'CartHome',
  CHECKOUT_WEBVIEW: 'CheckoutWebView',
  ...createSharedRouteConfig('Cart'),
} as const;

export const ACCOUNT_STACK = {
  ACCOUNT_HOME: 'AccountHome',
  ACCOUNT_DETAILS: 'AccountDetails',
  CURRENCY: 'Currency',
  PERSONAL_DETAILS: 'PersonalDetails',
  ADDRESS_BOOK: 'AddressBook',
  ADD_ADDRESS: 'AddAddress',
  EDIT_ADDRESS: 'EditAddress',
  MY_PREFERENCES: 'MyPreferences',
  APP_SETTINGS: 'AppSettings',
  MY_REGION: 'MyRegion',
  HELP: 'Help',
  ORDERS: 'Orders',
  VIEW_RETURNS: 'ViewReturns',
  QR: 'QR',
  MY_ICONS: 'MyIcons',
  ICON_DETAIL: 'IconDetail',
  EARLY_ACCESS: 'EarlyAccess',
  EXCLUSIVE_ACCESS: 'ExclusiveAccess',
  MY_CONTENT: 'MyContent',
  CONTENT_DETAIL: 'ContentDetail',
  OFFER: 'Offer',
  ACHIEVEMENTS: 'Achievements',
  MOMENTS: 'Moments',
  MOMENT_DETAILS: 'MomentDetails',
  LINK_ACCOUNTS: 'LinkAccounts',
  NIBBET_REDEEM_QR: 'NibbetRedeemQR',
  FRIENDS_AND_FAMILY: 'FriendsAndFamily',
  DISCOUNT_BENEFITS: 'DiscountBenefits',
  LOYALTY_DISCOVER_STORY: 'LoyaltyDiscoverStory',
  LOYALTY_WEB_VIEW: 'LoyaltyWebView',
  CORLA_WEB_VIEW: 'CorlaWebView',
  ...createSharedRouteConfig('Account'),
} as const;

/** The routes of all tabs, not only those that they share. */
export const COMMON_TABS_STACK = {
  ...DISCOVER_STACK,
  ...SHOP_STACK,
  ...DRAWINGS_STACK,
  ...CART_STACK,
  ...ACCOUNT_STACK,
} as const;

export const ROUTES = { ...ROOT_TAB_NAME, ...COMMON_TABS_STACK } as const;

export type StackRouteName = (typeof COMMON_TABS_STACK)[keyof typeof COMMON_TABS_STACK];

const sharedRoutes = new Map<string, SharedScreenName>(
  Object.values(SHARED_ROUTE_PREFIX_BY_TAB).flatMap((prefix) =>
    SHARED_SCREEN_NAMES.map((screen) => [`${prefix}${screen}`, screen] as const),
  ),
);

export const isRootTabName = (routeName: string): routeName is RootTabName =>
  Object.hasOwn(NAVIGATION_REGISTRY, routeName);

/** Returns the shared screen of a route name: "PDP" for "ShopPDP". */
export const getSharedScreenName = (routeName: string): SharedScreenName | undefined =>
  sharedRoutes.get(routeName);

/** Returns a tab's copy of a shared screen for any copy's route name; other names unchanged. */
export function getRouteNameForTab({
  routeName,
  tabName,
}: {
  routeName: string;
  tabName: RootTabName;
}): string {
  const screen = getSharedScreenName(routeName);
  return screen ? `${SHARED_ROUTE_PREFIX_BY_TAB[tabName]}${screen}` : routeName;
}
