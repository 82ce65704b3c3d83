import { existsSync, readFileSync } from 'node:fs';
import families from '@assets/fonts/families.json';
import { fontFamily, fonts } from './fonts';

test('every family is installed, on Android and in the browser', () => {
  expect(families.map(({ family }) => family).sort()).toEqual(
    [...new Set([fontFamily, ...Object.values(fonts)])].sort(),
  );
  const page = readFileSync('public/index.html', 'utf8');
  for (const { family, face, weights } of families) {
    for (const weight of weights) {
      const file = `/fonts/${face}-${weight}.woff2`;
      expect(page).toContain(
        `@font-face { font-family: '${family}'; font-weight: ${weight}; font-display: swap; src: url('${file}') }`,
      );
      expect([file, existsSync(`public${file}`)]).toEqual([file, true]);
      expect([file, existsSync(`assets/fonts/${face}-${weight}.ttf`)]).toEqual([file, true]);
    }
  }
});
