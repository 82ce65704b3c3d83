import type { MetafieldFragment } from '@framework/storefront-api/fragments.generated';

export type { MetafieldFragment };

/** The texts of a thing's metafields, by their keys. */
export type MetafieldNode = Record<string, string>;
