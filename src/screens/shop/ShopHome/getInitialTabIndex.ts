import type { ShopMenuItem } from '@/commerce/menus/ShopMenuItem';
import { CLOTHING_LINE } from '@/core/enums/styleQuiz';

const { kidswear, menswear, womenswear } = CLOTHING_LINE;

/** Returns the word prefix that identifies the tab for a shopper's clothing lines by its title. */
function getKeyword(clothingLines: readonly string[]): string | undefined {
  const lines = new Set(clothingLines.map((line) => line.toLowerCase()));
  if (lines.has(menswear) && lines.has(womenswear)) return 'new';
  if (lines.has(menswear)) return 'men';
  if (lines.has(womenswear)) return 'women';
  return lines.has(kidswear) ? 'kid' : undefined;
}

/** Returns the index of the initial tab: the one for the shopper's clothing lines, or else the first. */
export function getInitialTabIndex(
  categories: readonly Pick<ShopMenuItem, 'title'>[],
  clothingLines: readonly string[],
): number {
  const keyword = getKeyword(clothingLines);
  if (!keyword) return 0;
  const titlePattern = new RegExp(`\\b${keyword}`, 'i');
  return Math.max(
    0,
    categories.findIndex(({ title }) => titlePattern.test(title)),
  );
}
