import { drawAppIcon } from './appIcons/drawAppIcon';
import { colors } from './colors';
import { type SvgImage, save } from './files';
import { fitWordmark } from './wordmark';

const { ember, ink } = colors;
const SIZE = 1024;

const wordmark = (share: number): string =>
  fitWordmark({ x: (SIZE * (1 - share)) / 2, width: SIZE * share, height: SIZE }, ink, ember);

const square = (content: string, size = SIZE): SvgImage => ({ width: size, height: size, content });

/**
 * Draws the app's icons for the home screen and the browser. Android crops its icon to a shape, so only the middle is
 * always visible.
 */
export async function drawLauncher(): Promise<void> {
  await save(
    'assets/images/appIcon.png',
    square(`<rect width="${SIZE}" height="${SIZE}" fill="#fff"/>${wordmark(0.74)}`),
  );
  await save('assets/images/adaptiveIcon.png', square(wordmark(0.5)));
  await save('assets/images/splash.png', square(wordmark(0.6)));
  // The status bar shows only the shape of this icon.
  await save(
    'assets/images/notificationIcon.png',
    square(fitWordmark({ x: 4, width: 88, height: 96 }, '#fff', '#fff'), 96),
  );
  const tile = `<clipPath id="tile"><rect width="100" height="100" rx="21"/></clipPath><g transform="scale(1.92)"><g clip-path="url(#tile)">${drawAppIcon('corlainitialblack')}</g></g>`;
  await save('public/icon.png', square(tile, 192));
}
