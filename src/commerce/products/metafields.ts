import { g } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';
import type { ProductSwatch } from '@/records/shop/CorlaProduct';
import type { MetafieldFragment, MetafieldNode } from '@/records/shop/Metafield';

type Maybe<T> = T | null | undefined;
type Answered = Maybe<readonly Maybe<MetafieldFragment>[]>;

/** The storefront answers every metafield that it is asked for, with nothing where a product has none. */
export const presentMetafields = (list: Answered): MetafieldFragment[] =>
  (list ?? []).filter((metafield) => metafield !== null && metafield !== undefined);

/** Keys are the app's alone, so namespaces are dropped; the later one of two alike stays. */
export const metafieldFragmentsToMetafieldNode = (list: Answered): MetafieldNode =>
  Object.fromEntries(presentMetafields(list).map(({ key, value }) => [key, value]));

export const parseProductMetafieldNode = (metafields: MetafieldNode) => ({
  metafields,
  placeholderDisplayTag: metafields.placeholder_display_tag,
  cartDisclaimer: metafields.cart_disclaimer,
  customDisclaimer: metafields.custom_disclaimer,
});

const isSwatchList = g.array(
  g.object({ swatch: g.string(), product: g.string(), image: g.string().maybe() }),
);

/** The other colours; nothing when the text is no list of them. */
export const parseSwatches = ({ swatches = '[]' }: MetafieldNode): ProductSwatch[] | undefined =>
  parseJSON(swatches, isSwatchList, { ignoreError: true });
