import { colors } from './colors';
import { type SvgImage, saveForDensities } from './files';
import { lineIcon, solidIcon } from './lineIcon';

const { ember, graphite, ink, smoke, white } = colors;
const ALERT = '#BF3A41';
const SUCCESS = '#36827A';
const KIT_ERROR = '#d0021b';

const tabs: Record<string, SvgImage> = {
  discover: lineIcon('house'),
  discoverSelected: solidIcon('house', 1, { hasCutOuts: true }),
  shop: lineIcon('shirt'),
  shopSelected: solidIcon('shirt', 0),
  drawings: lineIcon('ticket'),
  drawingsSelected: solidIcon('ticket', 0),
  bag: lineIcon('shopping-bag'),
  bagSelected: solidIcon('shopping-bag', 2),
  profile: lineIcon('id-card'),
  profileSelected: solidIcon('id-card', 4),
};

/** Draws a line, for icons whose proportions differ from Lucide's. */
const line = (width: number, height: number, d: string, color: string = ink, stroke = 1.5): SvgImage => ({
  width,
  height,
  content: `<path d="${d}" fill="none" stroke="${color}" stroke-width="${stroke}" stroke-linecap="round" stroke-linejoin="round"/>`,
});

const disc = (size: number, color: string, content: string): SvgImage => ({
  width: size,
  height: size,
  content: `<circle cx="${size / 2}" cy="${size / 2}" r="${size / 2}" fill="${color}"/>${content}`,
});

const CHEVRON = 'M7.25 4L13 10L7.25 16';
const BACK = 'M14 6H1.2M6 1.2L1.2 6L6 10.8';
const TICK = 'M4.6 8.4L7 10.8L11.5 5.6';

/** A ring with one bright quarter. */
const spinner = (color: string): SvgImage => ({
  width: 22,
  height: 22,
  content: `<g fill="none" stroke="${color}" stroke-width="1.75"><circle cx="11" cy="11" r="9" stroke-opacity=".25"/><path d="M11 2A9 9 0 0 1 20 11" stroke-linecap="round"/></g>`,
});

/** An egg with a band of discs, found or not found yet. */
function egg(isFound: boolean): SvgImage {
  const shell = 'M20 4C12.8 4 7.5 14 7.5 22.8A12.5 12.6 0 0 0 32.5 22.8C32.5 14 27.2 4 20 4Z';
  const beads = [11.5, 17.2, 22.8, 28.5].map((x) => `<circle cx="${x}" cy="22" r="1.9"/>`).join('');
  const zigzag =
    'M6 16.4L10.7 13.2L15.3 16.4L20 13.2L24.7 16.4L29.3 13.2L34 16.4M6 27.6L10.7 30.8L15.3 27.6L20 30.8L24.7 27.6L29.3 30.8L34 27.6';
  const band = (color: string) =>
    `<g clip-path="url(#shell)"><g fill="${color}">${beads}</g><path d="${zigzag}" fill="none" stroke="${color}" stroke-width="1.6"/></g>`;
  return {
    width: 40,
    height: 40,
    content: isFound
      ? `<clipPath id="shell"><path d="${shell}"/></clipPath><path d="${shell}" fill="${ember}"/>${band(white)}`
      : `<clipPath id="shell"><path d="${shell}"/></clipPath><path d="${shell}" fill="${white}" fill-opacity=".85"/>${band(colors.stone)}<path d="${shell}" fill="none" stroke="${smoke}" stroke-width="1.5"/>`,
  };
}

const HEART =
  'M10.5 18C4.6 13.6 1 10.2 1 6.3C1 3.2 3.3 1 6.1 1C7.9 1 9.5 1.9 10.5 3.4C11.5 1.9 13.1 1 14.9 1C17.7 1 20 3.2 20 6.3C20 10.2 16.4 13.6 10.5 18Z';

const emptyBag: SvgImage = {
  width: 39,
  height: 46,
  content: `<g fill="none" stroke="${ink}" stroke-width="1.5" stroke-linejoin="round" stroke-linecap="round"><path d="M4 13.5H35L37.5 45H1.5Z"/><path d="M12.5 19.5V8.5a7 7 0 0 1 14 0V19.5"/></g><circle cx="19.5" cy="31" r="3.5" fill="${ember}"/>`,
};

/** The name of a payment service. */
const wordmark = (name: string, color: string): SvgImage => ({
  width: 99,
  height: 24,
  content: `<text x="49.5" y="18.5" font-family="Figtree, sans-serif" font-size="20" font-style="italic" font-weight="800" text-anchor="middle" fill="${color}">${name}</text>`,
});

const stepperIcon = (color: string, content = ''): SvgImage =>
  disc(24, color, content || `<circle cx="12" cy="12" r="4" fill="${white}"/>`);

const playerButton = (content: string): SvgImage =>
  disc(
    36,
    white,
    `<g fill="${ink}" stroke="${ink}" stroke-width="1.5" stroke-linejoin="round">${content}</g>`,
  );

const icons: Record<string, SvgImage> = {
  bag: emptyBag,
  heartBlack: { width: 21, height: 19, content: `<path d="${HEART}" fill="${ink}"/>` },
  easterEgg: egg(true),
  easterEggInactive: egg(false),
  check: lineIcon('check', { size: 16 }),
  arrow: lineIcon('arrow-right', { size: 20 }),
  arrowRight: line(20, 20, CHEVRON),
  arrowRightBold: line(20, 20, CHEVRON, ink, 2.25),
  arrowLeft: line(15, 12, BACK),
  arrowLeftWhite: line(15, 12, BACK, white),
  arrowDown: line(15, 10, 'M2 2L7.5 7.75L13 2'),
  error: lineIcon('circle-alert', { size: 16, color: ALERT }),
  warning: lineIcon('triangle-alert', { size: 16, color: ALERT }),
  close: line(16, 16, 'M2 2L14 14M14 2L2 14'),
  whiteClose: line(16, 16, 'M2 2L14 14M14 2L2 14', white),
  searchIcon: lineIcon('search', { size: 18, color: graphite }),
  clearIcon: disc(
    18,
    colors.stone,
    `<path d="M6.2 6.2L11.8 11.8M11.8 6.2L6.2 11.8" stroke="${white}" stroke-width="1.5" stroke-linecap="round"/>`,
  ),
  plus: line(14, 14, 'M7 1.5V12.5M1.5 7H12.5'),
  minus: line(14, 14, 'M1.5 7H12.5'),
  lock: lineIcon('lock', { size: 14, color: colors.stone, stroke: 1.4 }),
  loaderWhite: spinner(white),
  loaderBlack: spinner(ink),
  remove: lineIcon('circle-minus', { size: 14, color: white, stroke: 1.25 }),
  ghostStar: solidIcon('star', 0, { size: 16, color: white, stroke: 1 }),
  removeWhite: lineIcon('trash-2', { size: 16, color: white }),
  /** For editing an address. */
  filterWhite: lineIcon('pencil', { size: 16, color: white }),
  drawingLock: lineIcon('lock', { size: 20 }),
  question: lineIcon('circle-question-mark', { size: 18, color: graphite }),
  playButton: playerButton('<path d="M14.8 12V24L24.4 18Z"/>'),
  pauseButton: playerButton('<path d="M14 12.8V23.2M22 12.8V23.2" stroke-width="3" stroke-linecap="round"/>'),
  faceID: lineIcon('scan-face', { size: 48, stroke: 1.75 }),
  touchID: lineIcon('fingerprint-pattern', { size: 48, stroke: 1.75 }),
  whiteError: lineIcon('circle-alert', { size: 16, color: white }),
  whiteCheck: line(16, 16, TICK, white),
  whiteCheck2: lineIcon('circle-check', { size: 16, color: white }),
  greenCheckmark: disc(
    24,
    SUCCESS,
    `<path d="M7.4 12.4L10.7 15.7L16.8 8.8" fill="none" stroke="${white}" stroke-width="2" stroke-linecap="round" stroke-linejoin="round"/>`,
  ),
  activeStepper: stepperIcon(ink),
  activeStepperValidated: stepperIcon(
    ink,
    `<path d="M7.4 12.4L10.7 15.7L16.8 8.8" fill="none" stroke="${white}" stroke-width="2" stroke-linecap="round" stroke-linejoin="round"/>`,
  ),
  tooltip: lineIcon('info', { size: 16, color: smoke }),
  remind: lineIcon('bell', { size: 20 }),
  share: lineIcon('share', { size: 20 }),
  box: lineIcon('package', { size: 24 }),
  storeArrow: lineIcon('arrow-up-right', { size: 16 }),
  applePay: lineIcon('smartphone-nfc', { size: 24 }),
  payPal: lineIcon('wallet', { size: 24 }),
};

/** The icons of the framework's UI kit. */
const kitIcons: Record<string, SvgImage> = {
  arrow: line(12, 20, 'M3.25 4L9 10L3.25 16'),
  cart: lineIcon('shopping-bag', { size: 25 }),
  check: lineIcon('check', { size: 16 }),
  clear: disc(
    25,
    smoke,
    `<path d="M8.5 8.5L16.5 16.5M16.5 8.5L8.5 16.5" stroke="${white}" stroke-width="2" stroke-linecap="round"/>`,
  ),
  close: lineIcon('x', { size: 16 }),
  decrease: lineIcon('minus', { size: 25 }),
  error: lineIcon('circle-alert', { size: 16, color: KIT_ERROR }),
  favorite: lineIcon('heart', { size: 20 }),
  favoriteFilled: solidIcon('heart', 0, { size: 20 }),
  increase: lineIcon('plus', { size: 25 }),
  payPalBlue: wordmark('PayPal', '#003087'),
  payPalWhite: wordmark('PayPal', white),
  search: lineIcon('search', { size: 25 }),
};

export async function drawIcons(): Promise<void> {
  for (const [name, drawing] of Object.entries(tabs))
    await saveForDensities(`assets/tab-icons/${name}.png`, drawing);
  for (const [name, drawing] of Object.entries(icons))
    await saveForDensities(`assets/icons/${name}.png`, drawing);
  for (const [name, drawing] of Object.entries(kitIcons))
    await saveForDensities(`framework/ui-kit/images/${name}.png`, drawing);
}
