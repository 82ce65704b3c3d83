import { g } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';
import type { ProductSwatch } from '@/records/shop/CorlaProduct';
import type { MetafieldFragment, MetafieldNode } from '@/records/shop/Metafield';

type Maybe<T> = T | null | undefined;
type Answered = Maybe<readonly Maybe<MetafieldFragment>[]>;

/** Leaves out missing metafields, for which the shop responds null. */
export const presentMetafields = (list: Answered): MetafieldFragment[] =>
  (list ?? []).filter((metafield) => metafield !== null && metafield !== undefined);

/** Lists metafields by key, without their namespaces. Of two with the same key the later one counts. */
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

/** The product's other colors; nothing if the text is not a valid list. */
export const parseSwatches = ({ swatches = '[]' }: MetafieldNode): ProductSwatch[] | undefined =>
  parseJSON(swatches, isSwatchList, { ignoreError: true });
