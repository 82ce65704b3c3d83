import { denormalizers } from '.';

const empty = new Set<string>();

test.each([
  [{}, { first: 20 }],
  [
    { limit: 0, prevCursor: 'p' },
    { last: 20, before: 'p' },
  ],
  [
    { limit: 5, nextCursor: 'n', prevCursor: 'p' },
    { first: 5, after: 'n' },
  ],
  [
    { keyword: 'boot', sortBy: 'PRICE DESC' },
    { query: 'boot', sortKey: 'PRICE', reverse: true },
  ],
])('a search for %j sends %j', (query, variables) => {
  expect(denormalizers.search(query, empty)).toMatchObject(variables);
});

test.each([
  ['a', 'CREATED DESC', 'CREATED', true],
  ['a', 'PRICE ASC', 'PRICE', false],
  ['a', 'PRICE  DESC', 'PRICE', false],
  ['a', 'BEST_SELLING', 'BEST_SELLING', false],
  ['a', 'price desc', undefined, undefined],
  // The list of all products has another sort key for the date.
  [undefined, 'CREATED DESC', 'CREATED_AT', true],
])('collection "%s" sorted by "%s"', (handle, sortBy, sortKey, reverse) => {
  const variables = denormalizers.fetchProductIndex({ handle, sortBy }, empty, empty);
  expect([variables.sortKey, variables.reverse]).toEqual([sortKey, reverse]);
});

test('an optional part is loaded only if the token has access and the configuration includes it', () => {
  const scopes = new Set(['unauthenticated_read_product_tags', 'unauthenticated_read_product_inventory']);
  expect(denormalizers.fetchProductIndex({}, scopes, new Set(['tags', 'variants']))).toEqual({
    first: 20,
    includeInventory: false,
    includeProductTags: true,
    includeProductMetadata: false,
    includeProductOptions: false,
    includeProductVariants: true,
  });
});

test("a customer's login and home phone take precedence over their e-mail address and mobile phone", () => {
  const customer = { email: 'a@corla.test', login: '', phoneHome: '1', phoneMobile: '2' };
  expect(denormalizers.register(customer, 'secret')).toEqual({
    email: 'a@corla.test',
    phone: '1',
    password: 'secret',
  });
});
