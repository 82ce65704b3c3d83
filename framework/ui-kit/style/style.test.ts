import { lighten } from '../offered/lighten';
import { darken } from './shade';

test.each([
  [darken, '#227d74', 15, '#1d6a63'],
  [lighten, '#227d74', 15, '#439189'],
  // Halves are rounded up, even negative ones.
  [darken, '#0a0a0a', 15, '#090909'],
  [darken, '#FFFFFF', 0, '#ffffff'],
  [darken, 'rgb(100, 150, 200)', 50, 'rgb(50,75,100)'],
  [lighten, 'rgb(0,0,0)', 100, 'rgb(255,255,255)'],
  [darken, 'transparent', 15, 'transparent'],
])('%p of %s by %d returns %s', (shade, color, amount, shaded) => {
  expect(shade(color, amount)).toBe(shaded);
});
