import { isFound, replaceFound } from './patterns';

test('patterns work on texts as long as people write them, and fail where they would freeze the app', () => {
  const letter = 'All is well that ends well. '.repeat(1000);
  expect(isFound(letter, /\bends\s+well\.\s*$/)).toBe(true);
  expect(isFound('a'.repeat(2000), /^.{10,1000}$/)).toBe(false);
  expect(replaceFound('1234567', /\B(?=(\d{3})+(?!\d))/g, ',')).toBe('1,234,567');
  const costly = [/^(a+)+(?=!)$/, /(?:a?){1000}a{1000}/];
  for (const pattern of costly) expect(() => isFound('a'.repeat(100_000), pattern)).toThrow('too long');
});
