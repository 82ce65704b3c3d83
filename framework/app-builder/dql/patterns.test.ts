import { matchesPattern, replacePattern } from './patterns';

test('patterns match strings of normal length, and fail if they would freeze the app', () => {
  const longText = 'All is well that ends well. '.repeat(1000);
  expect(matchesPattern(longText, /\bends\s+well\.\s*$/)).toBe(true);
  expect(matchesPattern('a'.repeat(2000), /^.{10,1000}$/)).toBe(false);
  expect(replacePattern('1234567', /\B(?=(\d{3})+(?!\d))/g, ',')).toBe('1,234,567');
  const costly = [/^(a+)+(?=!)$/, /(?:a?){1000}a{1000}/];
  for (const pattern of costly)
    expect(() => matchesPattern('a'.repeat(100_000), pattern)).toThrow('too long');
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
