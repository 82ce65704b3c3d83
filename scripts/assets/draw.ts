import { cutFonts } from './fonts';

/**
 * Draws every picture of the app anew: `npx tsx scripts/assets/draw.ts [part …]`. Run by hand, since the results are
 * committed. Type is set in open faces, some of them Debian's: see `type.ts`. The fonts are cut by its `fonttools`.
 */
const parts: Record<string, () => unknown> = {
  fonts: cutFonts,
};

const asked = process.argv.slice(2);
for (const part of asked.length ? asked : Object.keys(parts)) {
  const draw = parts[part];
  if (!draw) throw new Error(`No part "${part}": there are ${Object.keys(parts).join(', ')}`);
  await draw();
  console.log(part);
}
