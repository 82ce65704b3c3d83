import { matchesPattern, replacePattern } from './patterns';

test('patterns match long strings, and nested quantifiers do not freeze the app', () => {
  const longText = 'All is well that ends well. '.repeat(1000);
  expect(matchesPattern(longText, /\bends\s+well\.\s*$/)).toBe(true);
  expect(matchesPattern('a'.repeat(2000), /^.{10,1000}$/)).toBe(false);
  expect(replacePattern('1234567', /\B(?=(\d{3})+(?!\d))/g, ',')).toBe('1,234,567');
  expect(matchesPattern('a'.repeat(10_000), /^(a+)+$/)).toBe(true);
  expect(matchesPattern(`${'a'.repeat(10_000)}!`, /^(a+)+$/)).toBe(false);
});

test.each([
  ['Closed\r\nOpen\r\nOpen late', /^Open$/m, 'Closed\r\n-\r\nOpen late'],
  ['One\rTwo\u2028Three', /^Two$/m, 'One\r-\u2028Three'],
  ['Mon: 9\r\nTue: 10', /Mon: .*/, '-\r\nTue: 10'],
  ['Mon\r\nTue', /^Mon.+Tue$/s, '-'],
  ['1.5\r\n', /[.]5/, '1-\r\n'],
])('finds the line ends of %j for %s', (text, pattern, replaced) => {
  expect(matchesPattern(text, pattern)).toBe(true);
  expect(replacePattern(text, pattern, '-')).toBe(replaced);
});
