import { REGION } from '@/core/enums/regions';
import { buildLocale } from '@/core/locale/locale';
import { connectStore } from '@/core/store/connectedStore';
import { initialFlags } from '@/core/store/flags';
import {
  changePhone,
  formatPhone,
  formatPhoneForDisplay,
  getE164PhoneNumber,
  type PhoneEntry,
  phoneChecks,
} from './phone';
import { getErrors } from './schema';

const setLocale = (region: REGION, geolocationCountry: string, currencyCountry = geolocationCountry) => {
  const locale = buildLocale({ currencyCountry, geolocationCountry, language: 'en', region });
  connectStore({ dispatch: jest.fn(), getState: () => ({ flags: { ...initialFlags, locale } }) });
};

/** Types a text character by character at the end of a field; "<" deletes the last one. */
const type = (characters: string, entry: PhoneEntry = { text: '' }): PhoneEntry =>
  [...characters].reduce(
    (typed, character) =>
      changePhone(typed, character === '<' ? typed.text.slice(0, -1) : typed.text + character),
    entry,
  );

beforeEach(() => setLocale(REGION.WW, 'US'));

test.each([
  [' 2025550123 ', '(202) 555-0123', '+12025550123'],
  ['+12025550123', '+1 202 555 0123', '+12025550123'],
  ['+819012345678', '+81 90 1234 5678', '+819012345678'],
  ['447911123456', '+44 7911 123456', undefined],
  ['202555', '(202) 555', undefined],
  ['call me', 'call me', undefined],
  ['', '', undefined],
])('%j is displayed as %j', (text, displayed, e164) => {
  expect(formatPhoneForDisplay(text)).toBe(displayed);
  // The displayed number can be sent as well.
  expect(getE164PhoneNumber(text)).toBe(e164);
  if (e164) expect(getE164PhoneNumber(displayed)).toBe(e164);
});

const countryCodeMissing = 'Please begin with the country code, like +49';

test.each([
  [REGION.EU, 'IT', 'IT', '347 234 5678', '+393472345678'],
  [REGION.EU, 'DE', 'DE', '0151 23456789', '+4915123456789'],
  // The phone is set to American English.
  [REGION.EU, 'US', 'DE', '0151 23456789', '+4915123456789'],
  [REGION.EU, 'US', 'US', '347 234 5678', countryCodeMissing],
  [REGION.EU, '', '', '347 234 5678', countryCodeMissing],
  [REGION.EU, '', '', '+39 347 234 5678', '+393472345678'],
  [REGION.JP, 'US', 'US', '090-1234-5678', '+819012345678'],
  [REGION.EU, '', '', '＋８１９０１２３４５６７８', '+819012345678'],
  [REGION.UK, 'GB', 'GB', '07911 123456', '+447911123456'],
  [REGION.WW, 'AU', 'AU', '0412 345 678', '+61412345678'],
  [REGION.WW, 'US', 'IT', '202 555 0123', '+12025550123'],
  [REGION.WW, '', '', '202 555 0123', '+12025550123'],
  [REGION.WW, 'US', 'US', '0151 23456789', 'Please enter a valid phone number'],
])(
  'region %s, device country %j, currency country %j: %s becomes %s',
  (region, deviceCountry, currencyCountry, typed, expected) => {
    setLocale(region, deviceCountry, currencyCountry);
    const { text } = type(typed);
    const error = getErrors({ phone: phoneChecks() }, { phone: text }).get('phone');
    expect(error ?? getE164PhoneNumber(text)).toBe(expected);
  },
);

test('a phone number is formatted while it is typed, and can be deleted completely', () => {
  const entries = [type('2025550123')];
  while (entries[0]?.text && entries.length < 20) entries.unshift(type('<', entries[0]));
  expect(entries.at(-1)?.text).toBe('(202) 555-0123');
  expect(entries[0]?.text).toBe('');
});

test.each([
  ['20255501234<', '(202) 555-0123'],
  ['+202555012345<', '+20 2 55501234'],
  ['447911123456<<', '(447) 911-1234'],
])(
  'typing %s results in %s: deleting the extra digit removes the "+" only if the app has added it',
  (typed, expected) => {
    expect(type(typed).text).toBe(expected);
  },
);

test('deleting an extra digit in the middle also removes a "+" that the app has added', () => {
  const long = type('20255501234');
  expect(long.text).toBe('+20 2 55501234');
  expect(changePhone(long, '+20 2 5550124').text).toBe('20 2 5550124');
  expect(changePhone(long, '+20 255501234').text).toBe('+20 255501234');
  // The key repeats, and the field has not yet shown the number without its "+".
  const short = ['+20 2 5550123', '+20 2 555012', '+20 2 55501'].reduce(changePhone, long);
  expect(formatPhone(short).text).toBe('(202) 555-01');
  expect(type('+20', type('<'.repeat(20), long)).text).toBe('+20');
  // The "+" of another number, pasted over this one, is the shopper's.
  expect(formatPhone(changePhone(long, '+6561234567')).text).toBe('+65 6123 4567');
});

test.each([
  [REGION.EU, '+39 347 234 5678', '+393472345678', '+39 347 234 5678'],
  [REGION.EU, '+39 347 234 5678', '+39 347234 5678', '+39 347 234 5678'],
  [REGION.JP, '090-1234-5678', '00-1234-5678', '0012345678'],
  [REGION.JP, '00-1234-5678', '080-1234-5678', '080-1234-5678'],
  [REGION.WW, '', '447911123456', '+44 7911 123456'],
  [REGION.WW, '(202) 555-0123', '(202 555-0123', '(202) 555-0123'],
])(
  'in the region %s, a change from %j to %j is formatted only on blur: %j',
  (region, before, after, formatted) => {
    setLocale(region, region === REGION.WW ? 'US' : region);
    const entry = changePhone({ text: before }, after);
    expect(entry.text).toBe(after);
    expect(formatPhone(entry).text).toBe(formatted);
  },
);
