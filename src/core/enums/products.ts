import type { ValueOf } from './createEnum';

/** How much of a product was loaded: "REDUCED" for lists, "FULL" for its own page. */
export const PRODUCT_TYPE = { REDUCED: 'reduced', FULL: 'full' } as const;
export type PRODUCT_TYPE = ValueOf<typeof PRODUCT_TYPE>;

/** The commerce platform's product types that change how the app treats a product. */
export const SHOPIFY_PRODUCT_TYPE = { LOOK: 'Look', PLACEHOLDER: 'Placeholder' } as const;
export type SHOPIFY_PRODUCT_TYPE = ValueOf<typeof SHOPIFY_PRODUCT_TYPE>;
