import { darkMode, lightMode } from '@/theme/palettes';
import { borderStyle, fontStyle, priceStyles } from './sharedStyles';

test('A price has the color of the given palette, and a previous price is struck through', () => {
  expect(priceStyles(lightMode).price).toMatchObject({ color: '#141414', fontFamily: 'Proxima Nova' });
  expect(priceStyles(darkMode).originalPrice).toMatchObject({
    color: '#FFFFFF',
    textDecorationLine: 'line-through',
  });
});

test('Borders have the colors of the light palette', () => {
  expect(borderStyle.separator.backgroundColor).toBe('#DBDBDB');
  expect(borderStyle.border.borderColor).toBe('#ADADAD');
});

describe('A font style', () => {
  const large = {
    color: '#141414',
    fontFamily: 'Work Sans',
    fontSize: 25,
    fontWeight: '600',
    letterSpacing: 0.5,
    lineHeight: 29,
  };

  it.each([
    ['without changes', undefined, large],
    ['with a value added', { textAlign: 'center' }, { ...large, textAlign: 'center' }],
    ['with a value replaced', { fontSize: 30 }, { ...large, fontSize: 30 }],
    ['with a value removed', { letterSpacing: undefined }, { ...large, letterSpacing: undefined }],
  ] as const)('%s', (_name, overrides, expected) => {
    expect(fontStyle('large', overrides)).toEqual(expected);
  });

  it('is undefined for an unknown name', () => {
    expect(fontStyle('toString' as 'base')).toBeUndefined();
  });
});
