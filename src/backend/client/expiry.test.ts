import { isTokenExpired, isVoskRefreshTokenExpired, isVoskTokenExpired } from './expiry';

const NOW = Date.parse('2026-03-01T12:00:00Z');

test.each([
  ['2026-03-01T12:05:00Z', true],
  ['2026-03-01T12:05:01Z', false],
  ['2026-02-28T12:00:00Z', true],
  // An unreadable date does not make a token invalid.
  ['next week', false],
  ['', false],
])('a token that ends "%s"', (date, isExpired) => {
  jest.spyOn(Date, 'now').mockReturnValue(NOW);
  const answers = [
    isVoskTokenExpired(date),
    isVoskRefreshTokenExpired(date),
    isTokenExpired({ expiresAt: date }),
  ];
  expect(answers).toEqual([isExpired, isExpired, isExpired]);
});
