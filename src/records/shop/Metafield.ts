import type { MetafieldFragment } from '@framework/storefront-api/fragments.generated';

export type { MetafieldFragment };

/** The values of a record's metafields, by key. */
export type MetafieldNode = Record<string, string>;
