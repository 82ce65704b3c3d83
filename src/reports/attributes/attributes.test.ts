import { customerToAttributes } from './attributes';
import { recentBrandsToAttributes } from './recentBrands';
import {
  getStyleQuizAnswers,
  getStyleQuizAnswersFromVoskCustomer,
  quizAnswersToAttributes,
} from './styleQuiz';

test.each([
  ['a guest', undefined, ['Guest', 'No', '']],
  ['a customer', { id: '1', emailAddress: { emailAddress: 'a@b.test' } }, ['Logged In', 'Yes', 'a@b.test']],
  [
    'a customer without an address',
    { id: '1', emailAddress: { emailAddress: '' }, displayName: 'Ann' },
    ['Logged In', 'Yes', 'Ann'],
  ],
])('the feed gets the attributes of %s', (_case, customer, [status, enrolled, name]) => {
  expect(customerToAttributes(customer)).toEqual({
    'Login Status': status,
    'Loyalty Enrolled': enrolled,
    Username: name,
  });
});

test('the answers to the style quiz are read from a customer’s tags', () => {
  const tags = [
    'Vendor:Alpha',
    'PreferredApparelSize:m',
    'preferredpantssize:xl',
    'preferredshoessize:10.5',
    'PreferredCategory:Shoes',
    'Interest:Running',
    'Menswear',
    'ClothingLine:Kidswear',
    'clothingline:petwear',
    'preferredbrand:Beta',
  ];
  const answers = getStyleQuizAnswers(tags);
  expect(answers).toEqual({
    brands: ['alpha'],
    vendors: ['alpha'],
    topSize: 'M',
    bottomSize: 'XL',
    shoesSize: 10.5,
    categories: ['shoes'],
    interests: ['running'],
    clothingLines: ['menswear', 'kidswear'],
  });
  expect(quizAnswersToAttributes(answers)).toEqual({
    apparelSize: 'M',
    pantsSize: 'XL',
    shoesSize: 10.5,
    corlaBrand: ['alpha'],
    corlaCategory: ['shoes'],
    corlaClothingLine: ['menswear', 'kidswear'],
    Gender: 'M',
  });
  expect(getStyleQuizAnswers(['preferredshoessize:']).shoesSize).toBeUndefined();
});

test("the valid answers are also read from the member's record", () => {
  const unanswered = {
    vendors: [],
    preferredBrands: null,
    preferredCategories: null,
    interests: null,
    clothingLines: null,
    preferredApparelSize: 'm',
    preferredPantsSize: 'XL',
    preferredShoesSize: null,
  };
  expect(getStyleQuizAnswersFromVoskCustomer(unanswered)).toEqual({
    brands: [],
    vendors: [],
    bottomSize: 'XL',
  });
  const lines = ['Womenswear', 'menswear', 'petwear'];
  const answers = getStyleQuizAnswersFromVoskCustomer({
    ...unanswered,
    preferredBrands: ['Alpha'],
    clothingLines: lines,
    preferredShoesSize: 9,
  });
  expect(answers).toMatchObject({
    brands: ['alpha'],
    vendors: ['alpha'],
    clothingLines: ['womenswear', 'menswear'],
    shoesSize: 9,
  });
  expect(answers && quizAnswersToAttributes(answers).Gender).toBe('Not Set');
  expect(getStyleQuizAnswersFromVoskCustomer(null)).toBeUndefined();
});

test('the recent brands are the first three of the newest orders', () => {
  const createOrder = (...vendors: (string | null)[]) => ({
    lineItems: vendors.map((vendor) => ({ vendor })),
  });
  const orders = [createOrder('A', null, 'B'), { lineItems: null }, createOrder('A', '', 'C', 'D')];
  expect(recentBrandsToAttributes(orders)).toEqual(['A', 'B', 'C']);
  expect(recentBrandsToAttributes(null)).toEqual([]);
});
