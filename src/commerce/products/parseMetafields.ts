import type { MetafieldFragment } from '@framework/storefront-api/fragments.generated';
import { g } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';
import type { MetafieldValues, ProductSwatch } from '@/records/shop/CorlaProduct';

type Maybe<T> = T | null | undefined;
type MetafieldList = Maybe<readonly Maybe<MetafieldFragment>[]>;

/** Omits missing metafields, for which the shop returns null. */
export const omitMissingMetafields = (list: MetafieldList): MetafieldFragment[] =>
  (list ?? []).filter((metafield) => metafield !== null && metafield !== undefined);

/** Maps metafields by key, without their namespaces. If two have the same key, the later one is used. */
export const toMetafieldValues = (list: MetafieldList): MetafieldValues =>
  Object.fromEntries(omitMissingMetafields(list).map(({ key, value }) => [key, value]));

const isSwatchList = g.array(
  g.object({ swatch: g.string(), product: g.string(), image: g.string().maybe() }),
);

/** Parses the product's other colors; returns undefined if the text is not a valid list. */
export const parseSwatches = ({ swatches = '[]' }: MetafieldValues): ProductSwatch[] | undefined =>
  parseJSON(swatches, isSwatchList, { ignoreError: true });
