import { toMetafieldValues } from '@/commerce/products/parseMetafields';
import type { RegionSettings } from '@/core/locale/regionSettings';
import { i18n, keys } from '@/i18n/i18n';
import type { CorlaCartItem } from '@/records/shop/CorlaCart';
import { getFinalSaleRule } from '@/screens/product/getFinalSaleRule';
import { parseRichText } from '@/screens/product/parseRichText';

const isNonEmpty = (text: string | undefined): text is string => Boolean(text);
const isJSON = (text: string): boolean => /^\s*[[{]/.test(text);

/** Parses a note that is either rich text or plain text. */
const parseNote = (text = ''): string[] => parseRichText(text) ?? (isJSON(text) ? [] : [text]);

const finalSaleNotes = { final: keys.cart.finalSale, unopenedOnly: keys.pdp.euFinalSale };

/**
 * Returns the notes that the shopper must read before paying. They are part of the bag's response: notes that load
 * later would shift the lines.
 */
export function getDisclaimers(
  { data, tags }: CorlaCartItem,
  finalSaleRule: RegionSettings['finalSaleRule'] | undefined,
): string[] {
  const metafields = toMetafieldValues(data.merchandise?.product.metafields);
  const appliedRule = getFinalSaleRule({ tags }, finalSaleRule);
  const notes = [
    metafields.placeholder_display_tag,
    metafields.cart_disclaimer,
    ...parseNote(metafields.custom_disclaimer),
    appliedRule && i18n.string(finalSaleNotes[appliedRule]),
  ];
  // A product's own note may repeat another one.
  return [...new Set(notes.filter(isNonEmpty))];
}
