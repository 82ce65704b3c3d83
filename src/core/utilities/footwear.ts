import { PRODUCT_TAGS } from '@/core/enums/productTags';
import { i18n, keys } from '@/i18n/i18n';

/** Returns the note that a unisex shoe has men's or women's sizes, or that a product has UK sizes. */
export function getFootwearSizeMessage(
  title: string | null | undefined,
  tags: readonly string[],
): string | undefined {
  const isFootwear = tags.some((tag) => tag.toLowerCase().includes(PRODUCT_TAGS.footwear));
  const isUnisex = tags.includes(PRODUCT_TAGS.mens) && tags.includes(PRODUCT_TAGS.wmns);
  const { fw1, fw2, menSizing, womenSizing, clarksUkSizing } = keys.pdp;
  const sentences: string[] = [];
  if (isFootwear && isUnisex) {
    const sizing = title?.includes('WMNS') ? womenSizing : menSizing;
    sentences.push([fw1, sizing, fw2].map((key) => i18n.string(key)).join(''));
  }
  if (tags.includes(PRODUCT_TAGS.ukSizing)) sentences.push(i18n.string(clarksUkSizing));
  return sentences.filter(Boolean).join(' ') || undefined;
}
