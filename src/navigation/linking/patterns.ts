import { createSharedLinkingConfig } from '@/navigation/routes';

/** The path of each screen. A segment that begins with ":" is a parameter. */
export type PatternTree = { readonly screens: { readonly [route: string]: string | PatternTree } };

const tabs = {
  DiscoverTab: {
    screens: {
      DiscoverHome: 'discover',
      DiscoverStory: 'discover/:id',
      ...createSharedLinkingConfig('Discover'),
    },
  },
  ShopTab: {
    screens: {
      ShopHome: 'shop',
      ShopCategory: 'shop/category/:categoryId',
      Brands: 'shop/brands',
      ...createSharedLinkingConfig('Shop'),
    },
  },
  DrawingsTab: {
    screens: {
      DrawingsHome: 'drawings',
      DrawingCheckout: 'drawings/checkout',
      ...createSharedLinkingConfig('Drawings'),
    },
  },
  CartTab: {
    screens: {
      CartHome: 'cart',
      CheckoutWebView: 'cart/checkout-webview',
      ...createSharedLinkingConfig('Cart'),
    },
  },
  AccountTab: {
    screens: {
      AccountHome: 'loyalty',
      AccountDetails: 'account/details',
      Achievements: 'id/achievements',
      AddAddress: 'account/address-book/add-address',
      AddressBook: 'account/address-book',
      AppSettings: 'account/app-settings',
      Currency: 'account/currency',
      ContentDetail: 'id/exclusiveContent/:offerId',
      DiscountBenefits: 'account/discountBenefits',
      EarlyAccess: 'id/earlyAccess',
      EditAddress: 'account/address-book/edit',
      ExclusiveAccess: 'id/exclusiveAccess',
      FriendsAndFamily: 'account/friendsAndFamily',
      Help: 'account/help',
      IconDetail: 'id/myicons/:offerId',
      LinkAccounts: 'id/linkAccounts',
      LoyaltyDiscoverStory: 'id/discover/:id',
      LoyaltyWebView: 'id/external',
      CorlaWebView: 'corla-webview/:type',
      MomentDetails: 'id/moment/:momentId',
      Moments: 'id/moments',
      MyContent: 'id/exclusiveContent',
      MyIcons: 'id/myicons',
      MyPreferences: 'account/my-preferences',
      MyRegion: 'account/region',
      Offer: 'id/offer/:offerId',
      Orders: 'account/orders',
      PersonalDetails: 'account/personal-details',
      QR: 'id/qr',
      NibbetRedeemQR: 'id/nibbet/qr',
      ViewReturns: 'account/order/:orderId/returns',
      ...createSharedLinkingConfig('Account'),
    },
  },
};

/** The patterns of each tab's screens, with the tab's root first. */
export const TAB_PATTERNS: Record<keyof typeof tabs, { screens: Record<string, string> }> = tabs;

export const patternTree = { screens: { Home: { screens: tabs } } } satisfies PatternTree;
