import type { StringTable } from '@framework/i18n/I18nHelper';
import { en } from './en';
import { ja } from './ja';

function listTexts(table: StringTable, path = ''): [path: string, text: string][] {
  return Object.entries(table).flatMap(([key, value]): [string, string][] =>
    typeof value === 'string' ? [[path + key, value]] : listTexts(value, `${path}${key}.`),
  );
}

const english = listTexts(en);
const japanese = new Map(listTexts(ja));
const both = english.map(([path, text]) => ({ path, en: text, ja: japanese.get(path) }));

const getPlaceholders = (text = '') => text.match(/{{\w+}}/g) ?? [];

/** Sentences that are intentionally English in Japan, by the start of their paths. */
const keptInEnglish = [
  'createAccountForm.sms',
  'drawing.shippingDesc',
  'getYourWinNotification.',
  'id_v2.loyalty.index.order',
  'id_v2.loyalty.manageFriendsFamily.',
  'pdp.shippingAndReturns.',
  'tarvik.filterListDefaults.hintBack',
];

test('both tables have the same keys, and only the listed sentences are in English in both', () => {
  expect([...japanese.keys()]).toEqual(english.map(([path]) => path));
  // Labels of a few words are often English in Japan, too.
  const sentences = both.filter((text) => text.en === text.ja && text.en.split(' ').length >= 5);
  const untranslated = sentences.filter(({ path }) => !keptInEnglish.some((start) => path.startsWith(start)));
  expect(untranslated).toEqual([]);
  expect(english.filter(([, text]) => /[\u3040-\u9fff]/.test(text))).toEqual([]);
});

test('a text has the same placeholders, in the same order, in both languages', () => {
  expect(both.flatMap((text) => getPlaceholders(text.en))).toContain('{{count}}');
  expect(both.map((text) => getPlaceholders(text.ja))).toEqual(both.map((text) => getPlaceholders(text.en)));
});

test('joined strings have spaces between them', () => {
  const { newsletterDisclosure, smsTerms } = en.createAccountForm;
  const pieces = [
    en.joinNowForm.loyaltyDisclosure,
    newsletterDisclosure,
    smsTerms,
    en.personalDetails.birthdayHelper,
  ];
  const sentences = pieces.map((texts) => Object.values(texts).join(''));
  expect(sentences[2]).toMatch(/ See our Privacy Policy & Terms\.$/);
  expect(sentences.filter((text) => /[a-z.,&][A-Z]/.test(text))).toEqual([]);
});

test('only expected strings are empty or have escaped line breaks', () => {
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
