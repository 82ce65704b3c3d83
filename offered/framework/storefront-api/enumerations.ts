export * from '@framework/storefront-api/enumerations';

export const CheckoutErrorCode = {
  ExpiredQueueToken: 'EXPIRED_QUEUE_TOKEN',
  InvalidQueueToken: 'INVALID_QUEUE_TOKEN',
} as const;

export const MenuItemType = {
  Article: 'ARTICLE',
  Blog: 'BLOG',
  Catalog: 'CATALOG',
  Collection: 'COLLECTION',
  Collections: 'COLLECTIONS',
  Frontpage: 'FRONTPAGE',
  Http: 'HTTP',
  Page: 'PAGE',
  Product: 'PRODUCT',
  Search: 'SEARCH',
  ShopPolicy: 'SHOP_POLICY',
} as const;
export type MenuItemType = (typeof MenuItemType)[keyof typeof MenuItemType];

export type CountryCode = string;
export type LanguageCode = string;
