/*
 * Holds, for each screen name in `UnbuiltScreenName`, the texts that describe the screen and the
 * paths that lead on from it. It is plain data without any logic, and its one import is a type, so
 * loading it pulls in no navigation code. Because the table is a `Record` over that union, a
 * missing row and a row for a name outside the union are both compile errors: the rows have to
 * change together with the union. The paths make a small web to walk through, as from
 * `AccountDetails` to the address book, whose own row leads on to adding an address.
 */
import type { UnbuiltScreenName } from '@/navigation/screens';

/** What a screen will show, and paths of screens near it that are worth a walk. */
type Placeholder = {
  /**
   * A short heading for people, not an identifier. It may repeat: `CartHome` and `Cart` are both
   * titled Bag, and only the key of the row tells them apart. The texts are written out in English
   * here and do not pass through `i18n`.
   */
  title: string;
  /**
   * One sentence on what the screen is for. Where two rows share a title, this is what sets them
   * apart for a reader, as with the bag that is opened from another screen.
   */
  line: string;
  /**
   * In-app paths without labels, in the order in which they are listed. They are concrete paths
   * and not patterns: a variable part is filled in with a sample, as in `/drawingsLaunched/1`, and
   * a query may follow, as in `/shop/query?keyword=linen`. The compiler sees just strings, so a
   * mistyped or renamed path goes unnoticed there and has to be checked by hand. Rows that lead
   * nowhere leave the field out, so code that reads it has to allow for undefined.
   */
  links?: string[];
};

/** The screens that are still to be built. The compiler asks for a row here, or for the screen in the navigation's table. */
export const placeholders: Record<UnbuiltScreenName, Placeholder> = {
  CreateAccountGate: { title: 'Create account', line: 'Asks a new member for a name.' },

  DiscoverHome: {
    title: 'Discover',
    line: 'Stories from the shop, and what fits you.',
    links: ['/discover/new-season', '/shop/pindex/new-arrivals', '/id/qr'],
  },
  DiscoverStory: {
    title: 'Story',
    line: 'One story, told full screen.',
    links: ['/shop/pindex/new-arrivals'],
  },

  ShopHome: {
    title: 'Shop',
    line: 'The shop’s departments and menus.',
    links: ['/shop/category/women', '/shop/pindex/new-arrivals', '/shop/brands', '/shop/query?keyword=linen'],
  },
  ShopCategory: {
    title: 'Department',
    line: 'One department and its menu.',
    links: ['/shop/pindex/new-arrivals'],
  },
  PIPSearch: { title: 'Search', line: 'Products that match a search.', links: ['/shop/PDP/linen-shirt'] },
  Brands: { title: 'Brands', line: 'Every brand from A to Z.', links: ['/shop/pindex/new-arrivals'] },

  DrawingsHome: {
    title: 'Drawings',
    line: 'Raffles for limited releases.',
    links: ['/drawingsLaunched/1', '/drawings/checkout'],
  },
  DrawingCheckout: { title: 'Drawing checkout', line: 'The checkout of a drawing.' },
  DrawingLaunched: {
    title: 'Drawing',
    line: 'One drawing, and how to enter it.',
    links: ['/drawings/checkout'],
  },

  CartHome: {
    title: 'Bag',
    line: 'The bag.',
    links: ['/cart/checkout-webview', '/cart/favorites', '/shop/pindex/new-arrivals'],
  },
  Cart: { title: 'Bag', line: 'The bag, opened from another screen.', links: ['/cart/checkout-webview'] },
  CheckoutWebView: { title: 'Checkout', line: 'The checkout on the web.' },

  PIP: {
    title: 'Collection',
    line: 'The products of a collection.',
    links: ['/shop/PDP/linen-shirt'],
  },
  PDP: {
    title: 'Product',
    line: 'One product, with its sizes and pictures.',
    links: ['/shop/cart', '/shop/favorites'],
  },
  LoyaltyPIP: {
    title: 'Members’ collection',
    line: 'A collection for members.',
    links: ['/shop/PDP/linen-shirt'],
  },
  MyFavorites: { title: 'Favorites', line: 'The wishlist.', links: ['/shop/PDP/linen-shirt'] },
  OrderDetails: { title: 'Order', line: 'One order.' },
  ExternalWebView: { title: 'Web page', line: 'A page of the web, inside the app.' },

  AccountHome: {
    title: 'Loyalty',
    line: 'The member’s card, points and settings.',
    links: ['/account/details', '/account/orders', '/account/favorites', '/id/myicons', '/faq'],
  },
  AccountDetails: {
    title: 'Account details',
    line: 'Everything about the account.',
    links: ['/account/personal-details', '/account/address-book', '/account/region', '/account/help'],
  },
  Currency: { title: 'Currency', line: 'The currency that prices are shown in.' },
  PersonalDetails: { title: 'Personal details', line: 'Name, birthday and contact.' },
  AddressBook: {
    title: 'Address book',
    line: 'Saved addresses.',
    links: ['/account/address-book/add-address'],
  },
  AddAddress: { title: 'New address', line: 'A new address.' },
  EditAddress: { title: 'Edit address', line: 'Changes to an address.' },
  MyPreferences: { title: 'Preferences', line: 'Sizes and favourite brands.' },
  AppSettings: { title: 'App settings', line: 'Notifications and permissions.' },
  MyRegion: { title: 'Region', line: 'The region to shop in.' },
  Help: { title: 'Help', line: 'Questions and contact.', links: ['/faq', '/contact'] },
  Orders: { title: 'Orders', line: 'Past orders.', links: ['/account/order/1001?orderNumber=1001'] },
  ViewReturns: { title: 'Returns', line: 'The returns of an order.' },
  QR: { title: 'Member code', line: 'The code that stores scan.' },
  MyIcons: { title: 'App icons', line: 'App icons to earn.', links: ['/id/myicons/1'] },
  IconDetail: { title: 'App icon', line: 'One app icon.' },
  EarlyAccess: { title: 'Early access', line: 'Collections that members see first.' },
  ExclusiveAccess: { title: 'Exclusive access', line: 'Collections for members only.' },
  MyContent: { title: 'Content', line: 'Films and stories for members.', links: ['/id/exclusiveContent/1'] },
  ContentDetail: { title: 'Film', line: 'One film or story.' },
  Offer: { title: 'Offer', line: 'One offer.' },
  Achievements: { title: 'Achievements', line: 'What the member has reached.' },
  Moments: { title: 'Moments', line: 'Events for members.', links: ['/id/moment/1'] },
  MomentDetails: { title: 'Moment', line: 'One event.' },
  LinkAccounts: { title: 'Linked accounts', line: 'Accounts of partners.' },
  NibbetRedeemQR: { title: 'Nibbet code', line: 'The code for a dessert.' },
  FriendsAndFamily: { title: 'Friends and family', line: 'People who share the member’s benefits.' },
  DiscountBenefits: { title: 'Discount', line: 'The member’s discount.' },
  LoyaltyDiscoverStory: { title: 'Members’ story', line: 'One story for members.' },
  LoyaltyWebView: { title: 'Members’ page', line: 'A page for members.' },
  CorlaWebView: { title: 'Help page', line: 'A page of the shop’s web site.' },
};
