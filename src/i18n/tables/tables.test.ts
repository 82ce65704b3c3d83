import type { Table } from '@framework/i18n/engine';
import { en } from './en';
import { ja } from './ja';

function listTexts(table: Table, path = ''): [path: string, text: string][] {
  return Object.entries(table).flatMap(([key, value]): [string, string][] =>
    typeof value === 'string' ? [[path + key, value]] : listTexts(value, `${path}${key}.`),
  );
}

const english = listTexts(en);
const japanese = new Map(listTexts(ja));
const both = english.map(([path, text]) => ({ path, en: text, ja: japanese.get(path) }));

const placeholdersOf = (text = '') => text.match(/{{\w+}}/g) ?? [];
const hasBlankAtEnd = (text = '') => text !== text.trim();

/** Of each group: its texts, and how many of them Japanese takes over as they are. A new text is added to both. */
const groups = {
  screenIds: [58, 58],
  screenTitles: [35, 18],
  actions: [1, 0],
  joinNowForm: [17, 1],
  createAccountForm: [18, 6],
  tabTitles: [1, 1],
  shop: [12, 4],
  search: [3, 0],
  welcome: [22, 7],
  start: [2, 0],
  permissions: [9, 1],
  postAuthOnboarding: [8, 1],
  pdp: [61, 26],
  pip: [24, 2],
  stores: [2, 0],
  recentlyViewed: [2, 0],
  accessibility: [27, 26],
  accessibilityHint: [1, 0],
  cart: [24, 4],
  wishlist: [1, 0],
  ymal: [1, 0],
  checkoutBtns: [1, 0],
  tarvik: [16, 13],
  creditCard: [2, 0],
  errors: [17, 0],
  inputTitles: [17, 1],
  orderTotal: [2, 0],
  checkout: [3, 3],
  orderReviewComponent: [3, 0],
  creditCardPaymentComponent: [5, 0],
  addressForm: [1, 0],
  signInSection: [9, 0],
  personalDetails: [16, 2],
  addressBookComponent: [6, 0],
  addressBookModal: [3, 0],
  accountDetails: [7, 2],
  myOrders: [9, 2],
  myOrderDetails: [35, 2],
  drawing: [104, 29],
  id: [57, 13],
  id_v2: [134, 52],
  myIcons: [10, 0],
  iconDetail: [3, 0],
  getYourWinNotification: [16, 15],
  appSettings: [17, 1],
  filterModal: [5, 2],
  appUpgrade: [4, 0],
};

test('both languages have every text, and Japanese leaves in English what is meant to stay so', () => {
  const counted = Object.keys(en).map((group) => {
    const texts = both.filter(({ path }) => path.startsWith(`${group}.`));
    return [group, [texts.length, texts.filter((text) => text.en === text.ja).length]];
  });
  expect(Object.fromEntries(counted)).toEqual(groups);
  expect([...japanese.keys()]).toEqual(english.map(([path]) => path));
});

test('a text takes the same placeholders, in the same order, in both languages', () => {
  const withPlaceholders = both.filter((text) => placeholdersOf(text.en).length > 0);
  expect(withPlaceholders).toHaveLength(46);
  expect(new Set(withPlaceholders.flatMap((text) => placeholdersOf(text.en))).size).toBe(31);
  expect(both.map((text) => placeholdersOf(text.ja))).toEqual(both.map((text) => placeholdersOf(text.en)));
});

test('texts that are set end to end carry the blanks at their joins', () => {
  expect(both.filter((text) => hasBlankAtEnd(text.en))).toHaveLength(39);
  expect(both.filter((text) => hasBlankAtEnd(text.ja))).toHaveLength(7);
  const { 0: consent, 1: policy, 2: and, 3: terms, 4: end } = en.createAccountForm.smsTerms;
  expect(consent + policy + and + terms + end).toMatch(/ See our Privacy Policy & Terms\.$/);
});

test('only empty texts and escaped line breaks that screens expect', () => {
  const emptyIn = (language: 'en' | 'ja') => both.filter((t) => t[language] === '').map(({ path }) => path);
  expect(emptyIn('en')).toEqual([
    'permissions.welcomeMessage2',
    'drawing.shareModalItemDesc2',
    'id.content.description',
  ]);
  expect(emptyIn('ja')).toEqual([
    'permissions.welcomeMessage2',
    'drawing.entryReceived.description1',
    'id.content.description',
    'id_v2.loyalty.linkAccounts.description3',
  ]);
  expect(both.filter((text) => /\n|\\n/.test(`${text.en}${text.ja}`)).map(({ path }) => path)).toEqual([
    'drawing.shippingDescJP',
  ]);
});

test('the label of a screen is its key in upper case', () => {
  for (const [key, label] of Object.entries(en.screenIds)) expect(label).toBe(key.toUpperCase());
});
