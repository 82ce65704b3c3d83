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

/** The number of texts in each group that stay English in Japan on purpose. No shopper sees the ids of screens. */
const keptInEnglish = {
  screenTitles: 18,
  joinNowForm: 1,
  createAccountForm: 6,
  tabTitles: 1,
  shop: 4,
  welcome: 7,
  permissions: 1,
  postAuthOnboarding: 1,
  pdp: 26,
  pip: 2,
  accessibility: 26,
  cart: 4,
  tarvik: 13,
  inputTitles: 1,
  checkout: 3,
  personalDetails: 2,
  accountDetails: 2,
  myOrders: 2,
  myOrderDetails: 2,
  drawing: 29,
  id: 13,
  id_v2: 52,
  getYourWinNotification: 15,
  appSettings: 1,
  filterModal: 2,
};

test('both languages have every text, and only the listed ones stay English in Japan', () => {
  expect([...japanese.keys()]).toEqual(english.map(([path]) => path));
  const counted: Record<string, number> = {};
  for (const { path } of both.filter((text) => text.en === text.ja)) {
    const group = path.replace(/\..*/, '');
    if (group === 'screenIds') continue;
    counted[group] = (counted[group] ?? 0) + 1;
  }
  expect(counted).toEqual(keptInEnglish);
});

test('a text has the same placeholders, in the same order, in both languages', () => {
  expect(both.flatMap((text) => placeholdersOf(text.en))).toContain('{{count}}');
  expect(both.map((text) => placeholdersOf(text.ja))).toEqual(both.map((text) => placeholdersOf(text.en)));
});

test('texts that are joined have the blanks between them', () => {
  expect(both.filter((text) => hasBlankAtEnd(text.en))).toHaveLength(39);
  expect(both.filter((text) => hasBlankAtEnd(text.ja))).toHaveLength(7);
  const { 0: consent, 1: policy, 2: and, 3: terms, 4: end } = en.createAccountForm.smsTerms;
  expect(consent + policy + and + terms + end).toMatch(/ See our Privacy Policy & Terms\.$/);
});

test('only expected texts are empty or have escaped line breaks', () => {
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

test('the id of a screen is its key in upper case', () => {
  for (const [key, label] of Object.entries(en.screenIds)) expect(label).toBe(key.toUpperCase());
});
