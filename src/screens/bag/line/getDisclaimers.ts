import {
  metafieldFragmentsToMetafieldNode,
  parseProductMetafieldNode,
} from '@/commerce/products/parseMetafields';
import type { RegionSettings } from '@/core/locale/regionSettings';
import { i18n, keys } from '@/i18n/i18n';
import type { CorlaCartItem } from '@/records/shop/CorlaCart';
import { getReturnLimit } from '@/screens/product/getReturnLimit';
import { readRichText } from '@/screens/product/metafields/readRichText';

const isText = (text: string | undefined): text is string => Boolean(text);
const isJSON = (text: string): boolean => /^\s*[[{]/.test(text);

/** Parses a note that is either rich text or plain text. */
const readLines = (text = ''): string[] => readRichText(text) ?? (isJSON(text) ? [] : [text]);

const limits = { final: keys.cart.finalSale, opened: keys.pdp.euFinalSale };

/**
 * Returns the notes to read before paying. They come with the bag, since notes that load later would push its lines
 * down.
 */
export function getDisclaimers(
  { data, tags }: CorlaCartItem,
  returnLimit: RegionSettings['returnLimit'] | undefined,
): string[] {
  const metafields = metafieldFragmentsToMetafieldNode(data.merchandise?.product.metafields);
  const { cartDisclaimer, customDisclaimer, placeholderDisplayTag } = parseProductMetafieldNode(metafields);
  const limit = getReturnLimit({ tags }, returnLimit);
  const notes = [
    placeholderDisplayTag,
    cartDisclaimer,
    ...readLines(customDisclaimer),
    limit && i18n.string(limits[limit]),
  ];
  // Editors may repeat the text of a product tag.
  return [...new Set(notes.filter(isText))];
}
