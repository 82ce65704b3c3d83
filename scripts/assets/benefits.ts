import { drawAppIcon } from './appIcons/drawAppIcon';
import { colors } from './colors';
import { type SvgImage, saveForDensities } from './files';
import { scene } from './scenes';
import { fitWordmark } from './wordmark';

const { ember, ink, sand, smoke, stone, white } = colors;

const SCENE = { width: 280, height: 200 };

const disc = (x: number, y: number, r: number, fill: string = sand) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}"/>`;
const roundedRect = (width: number, height: number, round: number, fill: string) =>
  `<rect x="${-width / 2}" y="${-height / 2}" width="${width}" height="${height}" rx="${round}" fill="${fill}"/>`;
const transformed = (x: number, y: number, degrees: number, content: string) =>
  `<g transform="translate(${x} ${y}) rotate(${degrees})">${content}</g>`;
const wordmark = (x: number, y: number, width: number, color: string) =>
  fitWordmark({ x, y, width, height: width * 0.45 }, color);

/** The loyalty cards of three tiers, fanned out. */
const loyaltyCards: SvgImage = {
  ...SCENE,
  content: [
    disc(140, 100, 92),
    transformed(150, 84, 14, roundedRect(164, 104, 10, stone)),
    transformed(144, 94, 4, roundedRect(164, 104, 10, ember)),
    transformed(
      138,
      108,
      -7,
      `${roundedRect(164, 104, 10, ink)}${wordmark(-70, -42, 44, white)}<path d="M-70 34H-22M-70 25H-38" stroke="${smoke}" stroke-width="3" stroke-linecap="round"/>${disc(60, 30, 9, ember)}`,
    ),
  ].join(''),
};

const tile = (fileKey: string, x: number, y: number) =>
  `<g transform="translate(${x} ${y}) scale(.78)"><clipPath id="${fileKey}"><rect width="100" height="100" rx="21"/></clipPath><rect x="1" y="5" width="98" height="99" rx="22" fill="${ink}" fill-opacity=".14"/><g clip-path="url(#${fileKey})">${drawAppIcon(fileKey)}</g></g>`;

/** Some of the icons that a member can select. */
const appIcons: SvgImage = {
  ...SCENE,
  content: [
    ['citykyovi', 'corlaboxlogoblack', 'nibbetdonut'],
    ['withnightswim', 'citylavi', 'loyaltytieriii'],
  ]
    .flatMap((row, y) => row.map((fileKey, x) => tile(fileKey, 11 + x * 90, 12 + y * 92)))
    .join(''),
};

/** A phone with a push message. */
const pushNotification: SvgImage = {
  ...SCENE,
  content: [
    disc(140, 100, 92),
    `<path d="M92 200V36a16 16 0 0 1 16 -16H172a16 16 0 0 1 16 16V200" fill="${white}" stroke="${ink}" stroke-width="4"/>`,
    `<path d="M128 31H152" stroke="${ink}" stroke-width="4" stroke-linecap="round"/>`,
    transformed(
      140,
      86,
      0,
      `${roundedRect(180, 56, 12, ink)}${transformed(-64, 0, 0, `${roundedRect(32, 32, 8, ember)}${disc(0, 0, 8, white)}`)}<path d="M-36 -8H30M-36 8H64" stroke="${white}" stroke-width="4" stroke-linecap="round"/><path d="M-36 8H64" stroke="${smoke}" stroke-width="4" stroke-linecap="round"/>`,
    ),
    `<path d="M112 136H168M112 150H150" stroke="${stone}" stroke-width="4" stroke-linecap="round"/>`,
  ].join(''),
};

/** Ice cream in cups and cones, pale and far apart, since dark text is written over it. */
function dessertPattern(): SvgImage {
  const [width, height] = [390, 390];
  const scoop = (fill: string) =>
    `<path d="M-13 2A13 13 0 0 1 13 2Z" fill="${fill}"/><path d="M-15 4H15L10 20H-10Z" fill="#F2D9AE"/>`;
  const cone = (fill: string) =>
    `<path d="M-11 0L0 26L11 0Z" fill="#F2D9AE"/><path d="M-13 2A13 13 0 1 1 13 2Z" fill="${fill}"/>`;
  const bar = (fill: string) =>
    `<path d="M-9 12V-8A9 9 0 0 1 9 -8V12Z" fill="${fill}"/><path d="M-2.5 12H2.5V23H-2.5Z" fill="#F2D9AE"/>`;
  const tones = ['#F7C9B6', '#FBE3C6', '#DCE5D2'];
  const sweets = Array.from({ length: 30 }, (_, index) => {
    const row = Math.floor(index / 5);
    const x = (index % 5) * 88 + (row % 2 ? 0 : 44) - 6;
    const sweet = [scoop, cone, bar][(index + row) % 3] ?? scoop;
    return transformed(
      x,
      row * 70 + 18,
      ((index * 37) % 40) - 20,
      sweet(tones[(index * 2 + row) % 3] ?? sand),
    );
  });
  return { width, height, content: `<path d="M0 0H390V390H0Z" fill="#FFF8EE"/>${sweets.join('')}` };
}

/** Draws the images for the benefits of membership, the background of footwear, and the pattern of the dessert bar. */
export async function drawBenefits(): Promise<void> {
  const background = `<path d="M0 0H390V260H0Z" fill="#E3DED5"/>${disc(276, 112, 118, '#D3CCC0')}`;
  const footwear = await scene({ width: 390, height: 260, backdrop: background }, [
    { shape: 'runner', paint: 'bone', x: 236, y: 150, width: 270, height: 170, rotation: -10 },
  ]);
  await saveForDensities('assets/images/loyaltyCards.png', loyaltyCards);
  await saveForDensities('assets/images/appIcons.png', appIcons);
  await saveForDensities('assets/images/pushNotification.png', pushNotification);
  await saveForDensities('assets/images/nibbetBackground.png', dessertPattern());
  await saveForDensities('assets/images/footwearBackground.png', footwear);
}
