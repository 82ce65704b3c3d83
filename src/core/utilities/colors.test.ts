import { brightenColor, darkenColor, hexColorToRGBA, isLegible, makeLegible, whitenColor } from './colors';

test.each([
  [hexColorToRGBA('#FA0CFF', 0.5), 'rgba(250, 12, 255, 0.5)'],
  [darkenColor('#d22424', 40), 'rgb(170, 0, 0)'],
  [darkenColor('#d22424', -80), 'rgb(290, 116, 116)'],
  [darkenColor('#006AF4', -80), undefined],
  [brightenColor('#277163', 1), '#16ffd4'],
  [brightenColor('#777777', 1), '#a7a7a7'],
  [brightenColor('#ff0080', 0), '#ff0080'],
  [whitenColor('#277163', 0.675), '#b9d1cc'],
  [whitenColor('#FFAA00', -1), '#ffaa00'],
  [whitenColor('#000000', 2), '#ffffff'],
  [whitenColor('#fff', 1), undefined],
  [brightenColor('#fff', 1), undefined],
  [darkenColor('#fff', 1), undefined],
])('the calculated color %s is %s', (color, expected) => {
  expect(color).toBe(expected);
});

test.each([
  ['#5D4433', '#FFFFFF', true],
  ['#F1DFA4', '#FFFFFF', false],
  ['#F1DFA4', '#1F1F1F', true],
])('text in %s on %s is legible: %s', (text, background, expected) => {
  expect(isLegible(text, background)).toBe(expected);
});

test.each([
  ['#a64b2e', '#000000', '#b86f58'],
  ['#3D5474', '#1F1F1F', '#77879e'],
  ['#B9A88C', '#FFFFFF', '#6f6554'],
  ['#be7864', '#000000', '#be7864'],
  ['red', '#000000', 'red'],
])('text in %s on %s has the color %s', (color, background, expected) => {
  expect(makeLegible(color, background)).toBe(expected);
});
