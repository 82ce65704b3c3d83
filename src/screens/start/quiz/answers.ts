import { CLOTHING_LINE, SHOES_SIZE } from '@/core/enums/styleQuiz';
import type { StyleQuizAnswers } from '@/reports/attributes/styleQuiz';
import { normalizeBrandName } from '@/screens/shop/Brands/brandNames';

/** The choices in the quiz. A stored answer stays among them, also if it can no longer be chosen. */
export type QuizChoices = {
  clothingLines: readonly string[];
  interests: readonly string[];
  brands: readonly string[];
  /** The member's favourite brands before the quiz. */
  formerBrands: readonly string[];
  topSize?: string;
  bottomSize?: string;
  /** Written as in `SHOES_SIZE`. */
  shoesSize?: string;
};

export type ChoiceList = 'clothingLines' | 'interests';

const shoesSizes: readonly string[] = Object.values(SHOES_SIZE);

export function toChoices(answers: StyleQuizAnswers = {}): QuizChoices {
  const { bottomSize, brands = [], clothingLines = [], interests = [], shoesSize, topSize } = answers;
  return {
    bottomSize,
    brands,
    clothingLines,
    formerBrands: brands,
    interests,
    shoesSize: shoesSizes.find((size) => size === String(shoesSize)),
    topSize,
  };
}

export const toggle = (list: readonly string[], entry: string): string[] =>
  list.includes(entry) ? list.filter((other) => other !== entry) : [...list, entry];

type Brands = readonly string[];

/** The brands of a list that are not in the other one, however they are written there. */
function without(brands: Brands, others: Brands): string[] {
  const names = new Set(others.map(normalizeBrandName));
  return brands.filter((brand) => !names.has(normalizeBrandName(brand)));
}

/** Makes the change of the brands that were ticked and unticked. It leaves all others as they are by now. */
export function toBrandsChange({ brands: chosen, formerBrands }: QuizChoices): (brands: Brands) => Brands {
  const ticked = without(chosen, formerBrands);
  const unticked = without(formerBrands, chosen);
  return (brands) => [...without(brands, unticked), ...without(ticked, brands)];
}

export const hasAllSizes = ({ bottomSize, shoesSize, topSize }: QuizChoices): boolean =>
  Boolean(bottomSize && shoesSize && topSize);

export const toAnswers = (choices: QuizChoices): StyleQuizAnswers => ({
  brands: [...choices.brands],
  vendors: [...choices.brands],
  interests: [...choices.interests],
  clothingLines: Object.values(CLOTHING_LINE).filter((line) => choices.clothingLines.includes(line)),
  topSize: choices.topSize,
  bottomSize: choices.bottomSize,
  shoesSize: Number(choices.shoesSize),
});
