import type { ShopMenuItem } from '@/commerce/menus/ShopMenuItem';
import { CLOTHING_LINE } from '@/core/enums/styleQuiz';

const { kidswear, menswear, womenswear } = CLOTHING_LINE;

/** The beginning of a word in the title of the tab for a shopper's clothing lines. */
function getKeyword(clothingLines: readonly string[]): string | undefined {
  const worn = new Set(clothingLines.map((line) => line.toLowerCase()));
  if (worn.has(menswear) && worn.has(womenswear)) return 'new';
  if (worn.has(menswear)) return 'men';
  if (worn.has(womenswear)) return 'women';
  return worn.has(kidswear) ? 'kid' : undefined;
}

/** The tab that the shop opens with: the one for the shopper's clothing lines, or else the first. */
export function getFirstTab(
  categories: readonly Pick<ShopMenuItem, 'title'>[],
  clothingLines: readonly string[],
): number {
  const keyword = getKeyword(clothingLines);
  if (!keyword) return 0;
  const isOwn = new RegExp(`\\b${keyword}`, 'i');
  return Math.max(
    0,
    categories.findIndex(({ title }) => isOwn.test(title)),
  );
}
