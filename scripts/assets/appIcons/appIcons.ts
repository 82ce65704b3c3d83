/*
 * Renders each icon named in the theme's table to a square PNG, by drawing its SVG content and
 * handing that to save.
 */
import { offerKeysByIconName } from '@/theme/images/appIcons.data';
import { save } from '../files';
import { drawAppIcon } from './drawAppIcon';

/** Twice the largest size of an icon, which is 256 layout points. */
const PIXELS = 512;

export async function drawAppIcons(): Promise<void> {
  // A missing drawing throws inside the map and rejects the whole run, though saves begun for
  // earlier keys go on.
  await Promise.all(
    Object.keys(offerKeysByIconName).map((fileKey) => {
      const content = drawAppIcon(fileKey);
      if (!content) throw new Error(`The app icon "${fileKey}" has no drawing`);
      const art = `<g transform="scale(${PIXELS / 100})">${content}</g>`;
      return save(`public/pictures/app-icons/${fileKey}.png`, {
        width: PIXELS,
        height: PIXELS,
        content: art,
      });
    }),
  );
}
