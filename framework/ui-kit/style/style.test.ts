import { darken } from './shade';

test.each([
  ['#227d74', 15, '#1d6a63'],
  ['#227d74', -15, '#439189'],
  // Halves are rounded up, even negative ones.
  ['#0a0a0a', 15, '#090909'],
  ['#FFFFFF', 0, '#ffffff'],
  ['rgb(100, 150, 200)', 50, 'rgb(50,75,100)'],
  ['rgb(0,0,0)', -100, 'rgb(255,255,255)'],
  ['transparent', 15, 'transparent'],
])('%s darkened by %d is %s', (color, amount, shaded) => {
  expect(darken(color, amount)).toBe(shaded);
});
