import { REGION } from '@/core/enums/regions';
import { injectStoreToGetLocale } from '@/core/locale/access';
import { buildLocale } from '@/core/locale/buildLocale';
import { initialFlags } from '@/core/store/flags';
import { changePhone, formatPhoneForDisplay, getE164PhoneNumber, phoneChecks } from './phone';
import { getErrors } from './schema';

const shopIn = (region: REGION, geolocationCountry: string, currencyCountry = geolocationCountry) => {
  const locale = buildLocale({ currencyCountry, geolocationCountry, language: 'en', region });
  injectStoreToGetLocale({ dispatch: jest.fn(), getState: () => ({ flags: { ...initialFlags, locale } }) });
};

beforeEach(() => shopIn(REGION.WW, 'US'));

test.each([
  [' 2025550123 ', '(202) 555-0123', '+12025550123'],
  ['+12025550123', '+1 202 555 0123', '+12025550123'],
  ['+819012345678', '+81 90 1234 5678', '+819012345678'],
  ['447911123456', '+44 7911 123456', undefined],
  ['202555', '(202) 555', undefined],
  ['', '', undefined],
])('%j is shown as %j', (typed, shown, sent) => {
  expect(formatPhoneForDisplay(typed)).toBe(shown);
  // The displayed number can be sent as well.
  expect(getE164PhoneNumber(typed)).toBe(sent);
  if (sent) expect(getE164PhoneNumber(shown)).toBe(sent);
});

const noCountry = 'Please begin with the country code, like +49';

test.each([
  [REGION.EU, 'IT', 'IT', '347 234 5678', '+393472345678'],
  [REGION.EU, 'DE', 'DE', '0151 23456789', '+4915123456789'],
  // The phone is set to American English.
  [REGION.EU, 'US', 'DE', '0151 23456789', '+4915123456789'],
  [REGION.EU, 'US', 'US', '347 234 5678', noCountry],
  [REGION.EU, '', '', '347 234 5678', noCountry],
  [REGION.EU, '', '', '+39 347 234 5678', '+393472345678'],
  [REGION.JP, 'US', 'US', '090-1234-5678', '+819012345678'],
  [REGION.UK, 'GB', 'GB', '07911 123456', '+447911123456'],
  [REGION.WW, 'AU', 'AU', '0412 345 678', '+61412345678'],
  [REGION.WW, 'US', 'IT', '202 555 0123', '+12025550123'],
  [REGION.WW, '', '', '202 555 0123', '+12025550123'],
  [REGION.WW, 'US', 'US', '0151 23456789', 'Please enter a valid phone number'],
])(
  'in the region %s, on a phone of %j that pays in %j, %s is %s',
  (region, device, pays, typed, expected) => {
    shopIn(region, device, pays);
    let shown = '';
    for (const sign of typed) shown = changePhone(shown, shown + sign);
    const error = getErrors({ phone: phoneChecks() }, { phone: shown }).get('phone');
    expect(error ?? getE164PhoneNumber(shown)).toBe(expected);
  },
);

test('a phone number is formatted while it is typed, and can be deleted completely', () => {
  let phone = '';
  for (const digit of '2025550123') phone = changePhone(phone, phone + digit);
  expect(phone).toBe('(202) 555-0123');
  const steps = [];
  while (phone && steps.length < 20) {
    phone = changePhone(phone, phone.slice(0, -1));
    steps.push(phone);
  }
  expect(steps.at(-1)).toBe('');
  // Deleting a bracket also deletes the digit before it.
  expect(changePhone('(202) 555-0123', '(202 555-0123')).toBe('(202) 555-012');
});
