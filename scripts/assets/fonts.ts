import { execFileSync } from 'node:child_process';
import { readdirSync } from 'node:fs';
import path from 'node:path';
import families from '@assets/fonts/families.json';

/*
 * Writes the app's fonts, uncompressed for Android and compressed for browsers: `npx tsx scripts/assets/fonts.ts`. It
 * needs `pyftsubset` from Debian's packages `python3-fonttools` and `python3-brotli`. The results are committed.
 */

const SOURCES = 'node_modules/@expo-google-fonts';

/**
 * The characters that the fonts contain: Latin with accents, and symbols for prices and text. All others come from the
 * device's fonts.
 */
const CHARACTERS =
  'U+0000-017F,U+0192,U+0218-021B,U+02C6,U+02DA,U+02DC,U+2000-2027,U+202F-203A,U+2044,U+20AC,U+2116,U+2122,U+2190-2193,U+2212,U+2215';

function findSource(face: string, weight: number): string {
  const folder = path.join(SOURCES, face);
  const style = readdirSync(folder).find(
    (name) => name.startsWith(String(weight)) && !name.includes('Italic'),
  );
  const [file] = readdirSync(path.join(folder, style ?? '')).filter((name) => name.endsWith('.ttf'));
  if (!style || !file) throw new Error(`${face} has no weight ${weight}`);
  return path.join(folder, style, file);
}

for (const { face, weights } of families) {
  for (const weight of weights) {
    const subset = (output: string, ...options: string[]) =>
      execFileSync('pyftsubset', [
        findSource(face, weight),
        `--unicodes=${CHARACTERS}`,
        `--output-file=${output}`,
        ...options,
      ]);
    subset(`assets/fonts/${face}-${weight}.ttf`);
    subset(`public/fonts/${face}-${weight}.woff2`, '--flavor=woff2');
  }
}
