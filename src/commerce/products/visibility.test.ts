import { hasLoyaltyTag } from '@/records/shop/loyaltyTags';
import { filterProductsByTags, shouldShowProduct } from './visibility';

const EARLY_ACCESS_TAG = 'll-ea-checkout__spring';

test.each<[string, string[] | undefined, string[] | undefined, boolean]>([
  ['no tags', undefined, undefined, true],
  ['tags of other kinds', ['mens', 'fall-preview'], undefined, true],
  ['a drawing tag in any letter case', ['Drawing'], ['drawing'], false],
  ['a tag that only mentions drawings', ['drawing-room'], undefined, true],
  ['a members’ product, for a guest', ['ll-archive'], undefined, false],
  ['a members’ product, for a member with its tag', ['ll-archive'], ['LL-Archive'], true],
  ['a members’ product, for a member with another tag', ['ll-archive'], ['ll-arch'], false],
  [
    'a members’ product, for a member who has bought it',
    ['ll-archive'],
    ['ll-archive', 'll-archive__purchased'],
    false,
  ],
  ['a members’ product that is tagged in capitals', ['LL-ARCHIVE'], undefined, false],
  ['early access, for a member with the name in the tag', [EARLY_ACCESS_TAG], ['spring'], true],
  ['early access, for a member with the whole tag', [EARLY_ACCESS_TAG], [EARLY_ACCESS_TAG], true],
  ['early access, for a member who has used it', [EARLY_ACCESS_TAG], ['spring', 'spring__purchased'], false],
])('a product is visible or hidden depending on its tags: %s', (_name, tags, customerTags, isVisible) => {
  expect(shouldShowProduct({ tags }, customerTags)).toBe(isVisible);
  expect(filterProductsByTags([{ tags }], customerTags)).toHaveLength(isVisible ? 1 : 0);
});

test.each([
  [undefined, false],
  [[], false],
  [['mens', 'll-archive'], true],
  [[EARLY_ACCESS_TAG], true],
  [['LL-ARCHIVE'], true],
])('tags %j mark a product for members: %s', (tags, expected) => {
  expect(hasLoyaltyTag(tags)).toBe(expected);
});
