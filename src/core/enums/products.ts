import type { ValueOf } from './named';

/** A product as lists show it, or in full as its own page does. */
export const PRODUCT_TYPE = { REDUCED: 'reduced', FULL: 'full' } as const;
export type PRODUCT_TYPE = ValueOf<typeof PRODUCT_TYPE>;

/** The commerce platform's product types that change how a product is handled. */
export const SHOPIFY_PRODUCT_TYPE = { LOOK: 'Look', PLACEHOLDER: 'Placeholder' } as const;
export type SHOPIFY_PRODUCT_TYPE = ValueOf<typeof SHOPIFY_PRODUCT_TYPE>;
