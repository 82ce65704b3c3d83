import { isFastToMatch } from './isFastToMatch';

const a = 'a'.repeat(40);

test.each<[RegExp, string, boolean]>([
  [/^(?=.*[A-Z])(?=.*\d)(?=.*\W).{8,}$/, 'Correct horse battery staple 9'.repeat(4), true],
  [/^(?!.*\.\.)[\w.+-]+@(?:[\w-]+\.)+\w{2,}$/, 'ann.lee-of-corla@mail.example.co.uk', true],
  [/\B(?=(\d{3})+(?!\d))/g, '1234567890', true],
  [/\b(?<word>\w+) \k<word>\b/iu, 'Any text in which the the same word stands twice', true],
  [/^(a+)+(?=!)$/, a, false],
  [/(?:a|a)+?(?!a|$)/, a, false],
  [/(?<=x(?:a+)+)(?=!)/, a, false],
  [/(?:(?:(?:){9999}){9999}){9999}(?=a)/, '', false],
])('matching %s against "%s" is fast: %s', (pattern, text, isFast) => {
  expect(isFastToMatch(pattern, text)).toBe(isFast);
});
