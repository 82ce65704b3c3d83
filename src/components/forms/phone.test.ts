import { changePhone, formatPhoneForDisplay, getE164PhoneNumber } from './phone';

test.each([
  [' 2025550123 ', '(202) 555-0123', '+12025550123'],
  ['+12025550123', '+1 202 555 0123', '+12025550123'],
  ['+819012345678', '+81 90 1234 5678', '+819012345678'],
  ['447911123456', '+44 7911 123456', undefined],
  ['202555', '(202) 555', undefined],
  ['', '', undefined],
])('%j is shown as %j', (typed, shown, sent) => {
  expect(formatPhoneForDisplay(typed)).toBe(shown);
  // What is shown can be sent.
  expect(getE164PhoneNumber(typed)).toBe(sent);
  if (sent) expect(getE164PhoneNumber(shown)).toBe(sent);
});

test('a number takes its shape while it is typed, and can be deleted to the end', () => {
  let phone = '';
  for (const digit of '2025550123') phone = changePhone(phone, phone + digit);
  expect(phone).toBe('(202) 555-0123');
  const steps = [];
  while (phone && steps.length < 20) {
    phone = changePhone(phone, phone.slice(0, -1));
    steps.push(phone);
  }
  expect(steps.at(-1)).toBe('');
  // A deleted sign takes the digit before it along.
  expect(changePhone('(202) 555-0123', '(202 555-0123')).toBe('(202) 555-012');
});
