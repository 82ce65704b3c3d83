import { drawAppIcons } from './appIcons/appIcons';
import { drawBackgroundPattern } from './backgroundPattern';
import { drawBenefits } from './benefits';
import { drawBrandLogos } from './brands/drawBrandLogos';
import { drawFlags } from './flags';
import { subsetFonts } from './fonts';
import { drawIcons } from './icons';
import { drawLauncher } from './launcher';
import { drawPictures } from './pictures';

/**
 * Draws the app's images: `npx tsx scripts/assets/draw.ts [task …]`. Run it by hand: the results are committed. The
 * fonts need `pyftsubset` from Debian's packages `python3-fonttools` and `python3-brotli`.
 */
const tasks: Record<string, () => unknown> = {
  fonts: subsetFonts,
  icons: drawIcons,
  flags: drawFlags,
  pictures: drawPictures,
  backgroundPattern: drawBackgroundPattern,
  benefits: drawBenefits,
  launcher: drawLauncher,
  appIcons: drawAppIcons,
  brands: drawBrandLogos,
};

async function draw(args: readonly string[]): Promise<void> {
  for (const name of args.length ? args : Object.keys(tasks)) {
    const task = tasks[name];
    if (!task) throw new Error(`Unknown task "${name}". The tasks are ${Object.keys(tasks).join(', ')}`);
    await task();
    console.log(name);
  }
}

draw(process.argv.slice(2)).catch((error) => {
  console.error(error);
  process.exitCode = 1;
});
