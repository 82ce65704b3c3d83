import { lighten } from './lighten';
import { extractFont, extractSandwichedStyles } from './style';

test('a style is split between three nested views', () => {
  expect(extractSandwichedStyles({ flex: 1, alignItems: 'center', padding: 8 })).toEqual([
    { flex: 1 },
    { padding: 8 },
    { alignItems: 'center' },
  ]);
});

test('a color is lightened by a percentage', () => {
  expect(lighten('#227d74', 15)).toBe('#439189');
});

test.each([
  [{ fontSize: 20, letterSpacing: 1, fontWeight: 'bold', fontFamily: 'Georgia' }, 'bold 24px/24px Georgia'],
  [{}, '400 16px/19.2px -apple-system, BlinkMacSystemFont, "Segoe UI", Roboto, Helvetica, Arial, sans-serif'],
] as const)('the font of %j is %s', (style, font) => {
  expect(extractFont(style)).toBe(font);
});
