import { i18n, keys } from '@/i18n/i18n';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { readRichText } from '@/screens/product/metafields/readRichText';

const isText = (text: string | undefined): text is string => Boolean(text);
const isJSON = (text: string): boolean => /^\s*[[{]/.test(text);

/** Rich text, unless it was written plainly. */
const readLines = (text = ''): string[] => readRichText(text) ?? (isJSON(text) ? [] : [text]);

/** What the shopper has to know of a product before they pay for it. */
export function getDisclaimers(product: CorlaProduct): string[] {
  const { cartDisclaimer, customDisclaimer, metafields, placeholderDisplayTag, tags } = product;
  const isFinal = tags?.some((tag) => tag.includes('final-sale'));
  return [
    placeholderDisplayTag,
    cartDisclaimer ?? metafields?.cart_disclaimer,
    ...readLines(customDisclaimer ?? metafields?.custom_disclaimer),
    isFinal ? i18n.string(keys.cart.finalSale) : undefined,
  ].filter(isText);
}
