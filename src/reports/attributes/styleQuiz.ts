import { BOTTOM_SIZE, CLOTHING_LINE, TOP_SIZE } from '@/core/enums/styleQuiz';
import { g, isStringArray } from '@/core/guards/g';
import { validate } from '@/core/guards/validate';
import type { VoskCustomer } from '@/records/loyalty/records.generated';

/** A shopper's answers to the style quiz. */
export type StyleQuizAnswers = {
  brands?: string[];
  /** The same list as `brands`. */
  vendors?: string[];
  categories?: string[];
  interests?: string[];
  clothingLines?: CLOTHING_LINE[];
  topSize?: string;
  bottomSize?: string;
  shoesSize?: number;
};

/** Creates new answers from the member's current ones. A missing answer does not change. */
export type AnswersChange = (current: StyleQuizAnswers) => StyleQuizAnswers;

const isClothingLine = g.enum(CLOTHING_LINE);

const toLowerCase = (list: unknown): string[] | undefined =>
  validate(list, isStringArray)?.map((text) => text.toLowerCase());

/** Reads the answers from a customer's tags. Each tag has one answer, after the name of the question. */
export function getStyleQuizAnswers(tags?: readonly string[] | null): StyleQuizAnswers {
  const lowerCaseTags = tags?.map((tag) => tag.toLowerCase()) ?? [];
  const getValues = (prefix: string) =>
    lowerCaseTags.filter((tag) => tag.includes(prefix)).map((tag) => tag.replace(prefix, ''));
  const vendors = getValues('vendor:');
  const [shoesSize] = getValues('preferredshoessize:');
  return {
    brands: vendors,
    vendors,
    categories: getValues('preferredcategory:'),
    interests: getValues('interest:'),
    // Tags without the question's name count too.
    clothingLines: lowerCaseTags.map((tag) => tag.replace('clothingline:', '')).filter(isClothingLine),
    topSize: getValues('preferredapparelsize:')[0]?.toUpperCase(),
    bottomSize: getValues('preferredpantssize:')[0]?.toUpperCase(),
    shoesSize: shoesSize ? Number(shoesSize) : undefined,
  };
}

type AnswerFields = Pick<
  VoskCustomer,
  | 'vendors'
  | 'preferredBrands'
  | 'preferredCategories'
  | 'interests'
  | 'clothingLines'
  | 'preferredPantsSize'
  | 'preferredApparelSize'
  | 'preferredShoesSize'
>;

/**
 * Returns the brands that a member has marked with a heart, or selected in the style quiz if there was never a heart.
 */
export const getFavoriteBrands = ({
  preferredBrands,
  vendors,
}: Pick<AnswerFields, 'preferredBrands' | 'vendors'>): string[] => preferredBrands ?? vendors ?? [];

function getCustomerAnswers(customer: AnswerFields): StyleQuizAnswers {
  const brands = toLowerCase(getFavoriteBrands(customer));
  return {
    brands,
    vendors: brands,
    categories: toLowerCase(customer.preferredCategories),
    interests: toLowerCase(customer.interests),
    clothingLines: toLowerCase(customer.clothingLines)?.filter(isClothingLine),
    topSize: validate(customer.preferredApparelSize, g.enum(TOP_SIZE)),
    bottomSize: validate(customer.preferredPantsSize, g.enum(BOTTOM_SIZE)),
    shoesSize: customer.preferredShoesSize ?? undefined,
  };
}

export const getStyleQuizAnswersFromVoskCustomer = (
  customer?: AnswerFields | null,
): StyleQuizAnswers | undefined => (customer ? getCustomerAnswers(customer) : undefined);

/** Returns whether a customer's record has exactly these answers. */
export function matchesAnswers(customer: AnswerFields, answers: StyleQuizAnswers): boolean {
  const current = new Map<string, unknown>(Object.entries(getCustomerAnswers(customer)));
  return Object.entries(answers).every(
    ([name, answer]) =>
      answer === undefined || String(answer).toLowerCase() === String(current.get(name)).toLowerCase(),
  );
}

/** Known only if the shopper has selected one of the two lines, and not both. */
function getGender(lines: readonly CLOTHING_LINE[] = []): string {
  const wearsMens = lines.includes(CLOTHING_LINE.menswear);
  if (wearsMens === lines.includes(CLOTHING_LINE.womenswear)) return 'Not Set';
  return wearsMens ? 'M' : 'F';
}

export const quizAnswersToAttributes = (answers: StyleQuizAnswers) => ({
  apparelSize: answers.topSize ?? '',
  pantsSize: answers.bottomSize ?? '',
  shoesSize: answers.shoesSize || '',
  corlaBrand: answers.vendors ?? [],
  corlaCategory: answers.categories ?? [],
  corlaClothingLine: answers.clothingLines ?? [],
  Gender: getGender(answers.clothingLines),
});
