import { colors } from './colors';
import { type SvgImage, saveForDensities } from './files';
import { type SceneProduct, scene } from './scenes';
import { boxLogo, fitWordmark, logo } from './wordmark';

const { ember, ink, paper, sand, stone, white } = colors;

const background = (width: number, height: number, fill: string, round = 0) =>
  `<rect width="${width}" height="${height}" rx="${round}" fill="${fill}"/>`;
const sun = (x: number, y: number, r: number, fill: string = ember) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}"/>`;

/** The images of the clothing lines. All pieces are on the right, since the name is written on the left. */
const clothingLines: Record<string, { wall: string; disc: string; pieces: SceneProduct[] }> = {
  menswear: {
    wall: '#E3E4DF',
    disc: '#CDD1C9',
    pieces: [
      { shape: 'wideTrousers', paint: 'clay', x: 322, y: 104, width: 110, height: 178, rotation: 8 },
      { shape: 'overshirt', paint: 'ink', x: 222, y: 92, width: 170, height: 156, rotation: -6 },
      { shape: 'runner', paint: 'bone', x: 130, y: 140, width: 88, height: 60, rotation: -8 },
    ],
  },
  womenswear: {
    wall: '#EBDDD5',
    disc: '#DDC4B8',
    pieces: [
      { shape: 'slipDress', paint: 'ember', x: 226, y: 94, width: 130, height: 166, rotation: -5 },
      { shape: 'crossbody', paint: 'ink', x: 318, y: 66, width: 92, height: 100, rotation: 8 },
      { shape: 'boot', paint: 'clay', x: 324, y: 136, width: 86, height: 66, rotation: 4 },
    ],
  },
  kidswear: {
    wall: '#E1E7EA',
    disc: '#C9D6DD',
    pieces: [
      { shape: 'hoodie', paint: 'sky', x: 222, y: 92, width: 156, height: 138, rotation: -5 },
      { shape: 'beanie', paint: 'ember', x: 322, y: 54, width: 74, height: 66, rotation: 10 },
      { shape: 'highTop', paint: 'bone', x: 322, y: 132, width: 92, height: 74, rotation: -5 },
    ],
  },
};

async function drawClothingLines(): Promise<void> {
  const size = { width: 390, height: 184 };
  for (const [name, { wall, disc, pieces }] of Object.entries(clothingLines)) {
    const backdrop = background(390, 184, wall) + sun(268, 92, 132, disc);
    await saveForDensities(`assets/images/${name}.jpg`, await scene({ ...size, backdrop }, pieces), 78);
  }
}

/** A ticket with a stub. */
const ticket = (x: number, y: number, turn: number, fill = white) =>
  `<g transform="translate(${x} ${y}) rotate(${turn})"><path d="M-44 -20H44V-6A6 6 0 0 0 44 6V20H-44V6A6 6 0 0 0 -44 -6Z" fill="${fill}" stroke="${ink}" stroke-width="1.5" stroke-linejoin="round"/><path d="M20 -17V17" stroke="${ink}" stroke-width="1.5" stroke-dasharray="2 3.5"/>${sun(-26, 0, 8)}<path d="M-10 -5H10M-10 4H4" stroke="${ink}" stroke-width="2"/></g>`;

/** A phone that confirms an entry. */
const phone = (): SvgImage => {
  const frame = 'x="74" y="10" width="92" height="160" rx="16"';
  return {
    width: 240,
    height: 176,
    content: [
      sun(120, 92, 78, sand),
      `<rect ${frame} fill="${white}" stroke="${ink}" stroke-width="4"/>`,
      `<path d="M108 20H132" stroke="${ink}" stroke-width="4" stroke-linecap="round"/>`,
      sun(120, 72, 24),
      `<path d="M109 72.5L117 80.5L131.5 65" fill="none" stroke="${white}" stroke-width="4" stroke-linecap="round" stroke-linejoin="round"/>`,
      `<path d="M96 112H144M104 122H136" stroke="${stone}" stroke-width="4" stroke-linecap="round"/>`,
      `<rect x="92" y="138" width="56" height="14" fill="${ink}"/>`,
    ].join(''),
  };
};

const emptyBox: SvgImage = {
  width: 220,
  height: 140,
  content: `${sun(110, 62, 40)}<g fill="${white}" stroke="${ink}" stroke-width="1.75" stroke-linejoin="round"><path d="M34 64L18 42H202L186 64Z" fill="${sand}"/><path d="M34 64H186V128H34Z"/><path d="M92 64V84H128V64" fill="${paper}"/></g>${fitWordmark({ x: 142, y: 108, width: 34, height: 12 }, ink)}`,
};

async function drawLotteryImages(): Promise<void> {
  const steps = { width: 240, height: 176 };
  const shoes = await scene({ ...steps, backdrop: sun(120, 84, 78, sand), overlay: ticket(168, 146, -10) }, [
    { shape: 'highTop', paint: 'ember', x: 116, y: 82, width: 190, height: 130, rotation: -8 },
  ]);
  const shoe = await scene({ width: 260, height: 170, backdrop: sun(130, 82, 80) }, [
    { shape: 'runner', paint: 'bone', x: 130, y: 90, width: 212, height: 130, rotation: -9 },
  ]);
  await saveForDensities('assets/images/drawingShoes.png', shoes);
  await saveForDensities('assets/images/drawingPhone.png', phone());
  await saveForDensities('assets/images/drawingShoe.png', shoe);
  await saveForDensities('assets/images/emptyFootwear.png', emptyBox);
}

/** The image for a product without one: the wordmark on a plain background. */
const placeholder = (width: number, height: number): SvgImage => ({
  width,
  height,
  content:
    background(width, height, '#F1EFEB') +
    fitWordmark({ x: width * 0.32, y: height * 0.32, width: width * 0.36, height: height * 0.36 }, '#D9D4CB'),
});

function collaborationBadge(): SvgImage {
  const petals = Array.from(
    { length: 12 },
    (_, index) => `<circle cx="55.5" cy="15" r="12" transform="rotate(${index * 30} 55.5 52)"/>`,
  ).join('');
  return {
    width: 111,
    height: 120,
    content: `<path d="M34 78L26 118L55.5 102L85 118L77 78Z" fill="${ink}"/><g fill="${ember}">${petals}<circle cx="55.5" cy="52" r="42"/></g><circle cx="55.5" cy="52" r="33" fill="none" stroke="${white}" stroke-width="1.5"/><path d="M45.5 42L65.5 62M65.5 42L45.5 62" stroke="${white}" stroke-width="7"/>`,
  };
}

export async function drawPictures(): Promise<void> {
  await saveForDensities('assets/images/logo.png', logo(ink));
  await saveForDensities('assets/images/corlaWhiteLogo.png', logo(white));
  await saveForDensities('assets/images/corlaBoxLogo.png', boxLogo);
  await saveForDensities('assets/images/placeholder.png', placeholder(160, 160));
  await saveForDensities('assets/images/placeholderTall.png', placeholder(160, 200));
  await saveForDensities('assets/images/collaborationBadge.png', collaborationBadge());
  await drawClothingLines();
  await drawLotteryImages();
}
