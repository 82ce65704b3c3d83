import { getPendingAnswers } from '@/backend/loyalty/customer/preferences';
import { CLOTHING_LINE, SHOES_SIZE } from '@/core/enums/styleQuiz';
import { cleanObject } from '@/core/utilities/records';
import type { AnswersChange, StyleQuizAnswers } from '@/reports/attributes/styleQuiz';
import { normalizeBrandName } from '@/screens/shop/Brands/brandNames';

/** The selections in the quiz. Stored answers are preserved even if they are no longer available. */
export type QuizChoices = {
  clothingLines: readonly string[];
  interests: readonly string[];
  brands: readonly string[];
  /** The answers that the back-end may have stored: those before the quiz, and those of each attempt to save. */
  possiblySavedAnswers: readonly StyleQuizAnswers[];
  topSize?: string;
  bottomSize?: string;
  /** In the format of `SHOES_SIZE`. */
  shoesSize?: string;
};

export type ChoiceList = 'clothingLines' | 'interests';

const shoesSizes: readonly string[] = Object.values(SHOES_SIZE);

export function toQuizChoices(answers: StyleQuizAnswers = {}): QuizChoices {
  const { bottomSize, brands = [], clothingLines = [], interests = [], shoesSize, topSize } = answers;
  return {
    bottomSize,
    brands,
    clothingLines,
    possiblySavedAnswers: [answers],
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

/** Returns the entries of a list that are not in the other one, ignoring differences in spelling. */
function without<T extends string>(list: readonly T[], excluded: readonly string[]): T[] {
  const names = new Set(excluded.map(normalizeBrandName));
  return list.filter((entry) => !names.has(normalizeBrandName(entry)));
}

/** Returns a function that applies the quiz's edits to the current answers, and leaves all others unchanged. */
export function toAnswersChange(choices: QuizChoices): AnswersChange {
  const { possiblySavedAnswers } = choices;
  const answers = toAnswers(choices);
  // Also sends the stored size again if a pending update would change it.
  const sizes = [...possiblySavedAnswers, { ...answers, ...cleanObject(getPendingAnswers()) }];
  const changeSize = <K extends 'topSize' | 'bottomSize' | 'shoesSize'>(size: K) =>
    sizes.some((previous) => previous[size] !== answers[size]) ? answers[size] : undefined;
  return (current) => {
    const changeList = <T extends string>(
      getList: (answers: StyleQuizAnswers) => readonly T[] | undefined,
    ) => {
      const selected = getList(answers) ?? [];
      const lists = possiblySavedAnswers.map((previous) => getList(previous) ?? []);
      const added = new Set(lists.flatMap((list) => without(selected, list)));
      const removed = lists.flatMap((list) => without(list, selected));
      if (added.size + removed.length === 0) return undefined;
      return [...without(getList(current) ?? [], removed), ...without([...added], getList(current) ?? [])];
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
