import { execFileSync } from 'node:child_process';
import { mkdirSync, readdirSync } from 'node:fs';
import path from 'node:path';
import families from '@assets/fonts/families.json';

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

/** Writes the fonts with these characters only: uncompressed for Android, compressed for browsers. */
export function subsetFonts(): void {
  const faces = new Set(
    families.flatMap(({ face, weights }) => weights.map((weight) => `${face}-${weight}`)),
  );
  mkdirSync('public/fonts', { recursive: true });
  for (const name of faces) {
    const [, face = '', weight] = /^(.*)-(\d+)$/.exec(name) ?? [];
    const subset = (output: string, ...options: string[]) =>
      execFileSync('pyftsubset', [
        findSource(face, Number(weight)),
        `--unicodes=${CHARACTERS}`,
        `--output-file=${output}`,
        ...options,
      ]);
    subset(`assets/fonts/${name}.ttf`);
    subset(`public/fonts/${name}.woff2`, '--flavor=woff2');
  }
}
