import { isFound, replaceFound } from './patterns';

test('patterns work on texts as long as people write them, and fail if they would freeze the app', () => {
  const letter = 'All is well that ends well. '.repeat(1000);
  expect(isFound(letter, /\bends\s+well\.\s*$/)).toBe(true);
  expect(isFound('a'.repeat(2000), /^.{10,1000}$/)).toBe(false);
  expect(replaceFound('1234567', /\B(?=(\d{3})+(?!\d))/g, ',')).toBe('1,234,567');
  const costly = [/^(a+)+(?=!)$/, /(?:a?){1000}a{1000}/];
  for (const pattern of costly) expect(() => isFound('a'.repeat(100_000), pattern)).toThrow('too long');
});

test.each([
  ['Closed\r\nOpen\r\nOpen late', /^Open$/m, 'Closed\r\n-\r\nOpen late'],
  ['One\rTwo\u2028Three', /^Two$/m, 'One\r-\u2028Three'],
  ['Mon: 9\r\nTue: 10', /Mon: .*/, '-\r\nTue: 10'],
  ['Mon\r\nTue', /^Mon.+Tue$/s, '-'],
  ['1.5\r\n', /[.]5/, '1-\r\n'],
])('a line of %j ends where it ends for %s', (text, pattern, replaced) => {
  expect(isFound(text, pattern)).toBe(true);
  expect(replaceFound(text, pattern, '-')).toBe(replaced);
});
