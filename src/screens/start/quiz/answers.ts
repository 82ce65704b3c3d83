import { getPendingAnswers } from '@/backend/loyalty/customer/changeFavoriteBrands';
import { CLOTHING_LINE, SHOES_SIZE } from '@/core/enums/styleQuiz';
import { cleanObject } from '@/core/utilities/records';
import type { AnswersChange, StyleQuizAnswers } from '@/reports/attributes/styleQuiz';
import { normalizeBrandName } from '@/screens/shop/Brands/brandNames';

/** The choices in the quiz. A stored answer stays among them, also if it can no longer be selected. */
export type QuizChoices = {
  clothingLines: readonly string[];
  interests: readonly string[];
  brands: readonly string[];
  /** The answers that the back-end may hold: those before the quiz, and those of each attempt to save. */
  formers: readonly StyleQuizAnswers[];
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
    formers: [answers],
    interests,
    shoesSize: shoesSizes.find((size) => size === String(shoesSize)),
    topSize,
  };
}

export const toggle = (list: readonly string[], entry: string): string[] =>
  list.includes(entry) ? list.filter((other) => other !== entry) : [...list, entry];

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

/** The entries of a list that are not in the other one, however they are written there. */
function without<T extends string>(list: readonly T[], others: readonly string[]): T[] {
  const names = new Set(others.map(normalizeBrandName));
  return list.filter((entry) => !names.has(normalizeBrandName(entry)));
}

/** Makes the changes that were made in the quiz. It leaves all other answers as they are by now. */
export function toChange(choices: QuizChoices): AnswersChange {
  const { formers } = choices;
  const answers = toAnswers(choices);
  // A size that is still on its way is replaced, also by the one that the record shows.
  const sizes = [...formers, { ...answers, ...cleanObject(getPendingAnswers()) }];
  const changeSize = <K extends 'topSize' | 'bottomSize' | 'shoesSize'>(size: K) =>
    sizes.some((previous) => previous[size] !== answers[size]) ? answers[size] : undefined;
  return (held) => {
    const changeList = <T extends string>(read: (from: StyleQuizAnswers) => readonly T[] | undefined) => {
      const selected = read(answers) ?? [];
      const lists = formers.map((previous) => read(previous) ?? []);
      const ticked = new Set(lists.flatMap((list) => without(selected, list)));
      const unticked = lists.flatMap((list) => without(list, selected));
      if (ticked.size + unticked.length === 0) return undefined;
      return [...without(read(held) ?? [], unticked), ...without([...ticked], read(held) ?? [])];
    };
    return {
      brands: changeList(({ brands }) => brands),
      interests: changeList(({ interests }) => interests),
      clothingLines: changeList(({ clothingLines }) => clothingLines),
      topSize: changeSize('topSize'),
      bottomSize: changeSize('bottomSize'),
      shoesSize: changeSize('shoesSize'),
    };
  };
}
