import {
  metafieldFragmentsToMetafieldNode,
  parseProductMetafieldNode,
} from '@/commerce/products/parseMetafields';
import type { RegionSettings } from '@/core/locale/regionSettings';
import { i18n, keys } from '@/i18n/i18n';
import type { CorlaCartItem } from '@/records/shop/CorlaCart';
import { getReturnLimit } from '@/screens/product/getReturnLimit';
import { parseRichText } from '@/screens/product/metafields/parseRichText';

const isNonEmpty = (text: string | undefined): text is string => Boolean(text);
const isJSON = (text: string): boolean => /^\s*[[{]/.test(text);

/** Parses a note that is either rich text or plain text. */
const parseNote = (text = ''): string[] => parseRichText(text) ?? (isJSON(text) ? [] : [text]);

const returnLimitNotes = { final: keys.cart.finalSale, opened: keys.pdp.euFinalSale };

/**
 * Returns the notes that the shopper must read before paying. They are part of the bag's response: notes that load
 * later would shift the lines.
 */
export function getDisclaimers(
  { data, tags }: CorlaCartItem,
  returnLimit: RegionSettings['returnLimit'] | undefined,
): string[] {
  const metafields = metafieldFragmentsToMetafieldNode(data.merchandise?.product.metafields);
  const { cartDisclaimer, customDisclaimer, placeholderDisplayTag } = parseProductMetafieldNode(metafields);
  const returnLimitKind = getReturnLimit({ tags }, returnLimit);
  const notes = [
    placeholderDisplayTag,
    cartDisclaimer,
    ...parseNote(customDisclaimer),
    returnLimitKind && i18n.string(returnLimitNotes[returnLimitKind]),
  ];
  // Editors may repeat the text of a product tag.
  return [...new Set(notes.filter(isNonEmpty))];
}
