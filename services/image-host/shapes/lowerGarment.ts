import { type Print, prints } from '../draw/print';
import { type Fold, line, mirrored, seam, shadedShape, softLine } from '../draw/shadedShape';
import { type Texture, texture } from '../draw/texture';
import { darken, edgeColor, lighten, mix } from '../draw/tone';
import { chooseVariant, getTrimColor, type Paint } from './paint';

type LowerGarment = {
  /** The end of the leg: its height, its outer side and its inner side. */
  hem: number;
  outer: number;
  inner: number;
  waist: 'belt' | 'cord';
  details?: 'jeans' | 'pleat' | 'cargo' | 'stripe';
  rib?: boolean;
  cloth?: Texture;
};

const GOLD = '#c08a3e';

function getLegPath({ hem, outer, inner }: LowerGarment): string {
  const middle = (350 + hem) / 2;
  return `M376 132C364 196 344 262 336 330C330 ${middle - 60} ${outer - 2} ${middle + 80} ${outer} ${hem}C${outer + 40} ${hem + 11} ${inner - 40} ${hem + 11} ${inner} ${hem - 2}C${inner + 6} ${middle + 80} 488 ${middle - 40} 501 418L501 138C460 138 415 136 376 132Z`;
}

/** Draws trousers or shorts, laid flat. */
const lowerGarment =
  (garment: LowerGarment) =>
  (paint: Paint, print: Print, isBack = false) => {
    const { main, second, accent } = paint;
    const { hem, outer, inner, waist, details, rib } = garment;
    const isJeans = details === 'jeans';
    const trim = getTrimColor(paint);
    const thread = isJeans ? GOLD : edgeColor(main, 0.4);
    const drawStitches = (d: string) => line(d, thread, 2, 'stroke-dasharray="7 4" stroke-opacity=".85"');
    const isLong = hem > 700;
    const folds: Fold[] = [
      [500, 400, 440, 396, 372, 430, 14],
      [500, 430, 450, 450, 410, 500, 14],
      [346, 330, 390, 370, 420, 372, 10],
      ...(isLong
        ? ([
            [outer + 6, 640, 400, 630, 440, 668, 14],
            [470, 690, 420, 700, 380, 680, 10],
            [outer, hem - 50, 390, hem - 90, inner - 20, hem - 40, 14],
          ] satisfies Fold[])
        : []),
    ];
    const wash = isJeans
      ? softLine(
          `M410 ${isLong ? 300 : 280}V${hem - 160}`,
          120,
          lighten(main, 0.6),
          chooseVariant(paint, 0.34, 0, 0.8),
          7,
        )
      : '';
    const half = [
      shadedShape(getLegPath(garment), main, 54, {
        print:
          wash +
          prints[print](paint) +
          (garment.cloth ? texture[garment.cloth](main, [outer - 40, 120, 560 - outer, hem - 100]) : ''),
        folds,
        highlights: [[396, 250, 376, 480, (outer + inner) / 2, hem - 60, 40]],
      }),
      details === 'pleat'
        ? softLine(
            `M428 170C420 400 ${(outer + inner) / 2 + 6} 640 ${(outer + inner) / 2} ${hem - 10}`,
            9,
            darken(main, 0.8),
            0.34,
            3,
          )
        : '',
      details === 'stripe'
        ? line(`M366 160C350 230 346 300 342 360C336 540 ${outer + 14} 700 ${outer + 14} ${hem}`, accent, 15)
        : '',
      isBack
        ? shadedShape('M384 226H470V300L427 326L384 300Z', main, 10) +
          drawStitches('M390 236H464M392 296L427 317L462 296')
        : seam(isJeans ? 'M362 196C380 232 420 236 446 172' : 'M404 172L356 262', main, 3.6, 0.5) +
          drawStitches(isJeans ? 'M360 206C382 244 428 246 454 172' : 'M412 174L364 266'),
      details === 'cargo'
        ? shadedShape(
            `M${outer + 2} 490L${outer + 104} 494V${isLong ? 640 : 600}L${outer + 2} ${isLong ? 636 : 596}Z`,
            main,
            12,
          ) + shadedShape(`M${outer - 2} 478L${outer + 108} 482V530L${outer - 2} 526Z`, main, 10)
        : '',
      rib
        ? shadedShape(
            `M${outer + 6} ${hem - 8}C${outer + 40} ${hem + 4} ${inner - 40} ${hem + 4} ${inner - 4} ${hem - 10}L${inner - 12} ${hem + 44}C${inner - 44} ${hem + 54} ${outer + 50} ${hem + 54} ${outer + 18} ${hem + 44}Z`,
            trim,
            12,
            { print: texture.rib(trim, [outer, hem - 14, inner - outer, 80]) },
          )
        : drawStitches(
            `M${outer + 1} ${hem - 16}C${outer + 40} ${hem - 5} ${inner - 40} ${hem - 5} ${inner} ${hem - 18}`,
          ),
    ].join('');
    const band =
      waist === 'belt'
        ? [
            shadedShape('M374 96C460 108 540 108 626 96L626 140C540 152 460 152 374 140Z', trim, 12),
            drawStitches('M376 104C460 116 540 116 624 104M376 132C460 144 540 144 624 132'),
            ...[404, 460, 540, 596].map((x) => shadedShape(`M${x - 6} 94h12v54h-12z`, main, 5)),
            isBack
              ? shadedShape('M560 108h56v28h-56z', isJeans ? '#b98a55' : darken(main, 0.2), 8)
              : `<circle cx="500" cy="127" r="8.6" fill="${mix(second, '#a08a66', 0.7)}" stroke="#3a3028" stroke-width="1.4"/>`,
          ].join('')
        : [
            shadedShape('M370 92C460 106 540 106 630 92L628 146C540 160 460 160 372 146Z', trim, 14, {
              print: texture.rib(trim, [360, 84, 280, 84]),
            }),
            isBack
              ? ''
              : line(
                  'M490 140C478 190 486 230 474 272M510 140C520 180 512 216 526 250',
                  lighten(second, 0.4),
                  7,
                  'stroke-linecap="round"',
                ),
          ].join('');
    const rise = isBack
      ? seam('M500 146V418', main, 3, 0.5)
      : seam('M500 146V420', main, 3, 0.5) +
        (waist === 'belt' ? drawStitches('M530 150V300C528 330 516 342 503 350') : '');
    const label =
      isBack || waist === 'belt'
        ? ''
        : chooseVariant(paint, '', 'M350 350h48v34h-48z', 'M602 350h48v34h-48z');
    return [
      shadedShape('M376 98C440 84 560 84 624 98L620 124H380Z', darken(main, 0.4), 14),
      half,
      mirrored(half),
      rise,
      band,
      label && shadedShape(label, accent, 8),
    ].join('');
  };

export const lowerGarments = {
  trousers: lowerGarment({
    hem: 900,
    outer: 332,
    inner: 470,
    waist: 'belt',
    details: 'pleat',
    cloth: 'twill',
  }),
  wideTrousers: lowerGarment({ hem: 900, outer: 288, inner: 480, waist: 'belt', details: 'pleat' }),
  chinos: lowerGarment({ hem: 890, outer: 352, inner: 468, waist: 'belt' }),
  jeans: lowerGarment({ hem: 896, outer: 344, inner: 470, waist: 'belt', details: 'jeans', cloth: 'twill' }),
  wideJeans: lowerGarment({
    hem: 900,
    outer: 302,
    inner: 478,
    waist: 'belt',
    details: 'jeans',
    cloth: 'twill',
  }),
  cargos: lowerGarment({ hem: 890, outer: 318, inner: 472, waist: 'belt', details: 'cargo', cloth: 'twill' }),
  sweatpants: lowerGarment({ hem: 850, outer: 350, inner: 462, waist: 'cord', rib: true, cloth: 'fleece' }),
  trackPants: lowerGarment({ hem: 890, outer: 336, inner: 470, waist: 'cord', details: 'stripe' }),
  leggings: lowerGarment({ hem: 880, outer: 392, inner: 474, waist: 'cord' }),
  shorts: lowerGarment({ hem: 590, outer: 296, inner: 484, waist: 'cord' }),
  chinoShorts: lowerGarment({ hem: 600, outer: 306, inner: 482, waist: 'belt' }),
  cargoShorts: lowerGarment({
    hem: 650,
    outer: 292,
    inner: 484,
    waist: 'belt',
    details: 'cargo',
    cloth: 'twill',
  }),
};
