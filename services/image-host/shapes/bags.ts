import { isChestMotif, type Print, prints } from '../draw/print';
import { line, mirrored, path, seam, shadedShape, softLine, stitch } from '../draw/shadedShape';
import { texture } from '../draw/texture';
import { darken, lighten, mix } from '../draw/tone';
import { chooseVariant, getTrimColor, type Paint } from './paint';

const METAL = '#b6a27c';
const TAN = '#b88a5a';

const strap = (d: string, color: string, width: number) =>
  [
    path(
      d,
      `fill="none" stroke="#1c1922" stroke-opacity=".2" stroke-width="${width + 6}" transform="translate(3 7)"`,
    ),
    line(d, darken(color, 0.3), width + 3),
    line(d, color, width),
    line(d, lighten(color, 0.5), width * 0.3, 'stroke-opacity=".35"'),
  ].join('');

export function tote(paint: Paint, print: Print, isBack = false): string {
  const { main, accent } = paint;
  const handle = chooseVariant(paint, accent, TAN, darken(main, 0.5));
  return [
    strap('M372 400C366 230 410 130 500 130C590 130 634 230 628 400', darken(handle, 0.2), 26),
    shadedShape('M226 362C400 380 600 380 774 362L806 872C600 892 400 892 194 872Z', main, 60, {
      print:
        texture.twill(main, [180, 350, 640, 560]) +
        (isBack
          ? ''
          : `<g transform="translate(0 170)">${prints[isChestMotif(print) ? print : 'plain'](paint)}</g>${isChestMotif(print) ? '' : prints[print](paint)}`),
      folds: [
        [230, 420, 300, 560, 270, 760, 24],
        [770, 430, 690, 560, 720, 800, 24],
        [420, 376, 440, 470, 400, 560, 14],
      ],
      highlights: [[380, 400, 350, 640, 380, 860, 44]],
    }),
    shadedShape('M200 790C400 810 600 810 800 790L806 872C600 892 400 892 194 872Z', getTrimColor(paint), 24),
    stitch('M226 392C400 410 600 410 774 392', main),
    strap('M372 470C366 262 410 176 500 176C590 176 634 262 628 470', handle, 26),
    line('M360 452h24v24h-24zM616 452h24v24h-24z', lighten(handle, 0.5), 2.4),
  ].join('');
}

export function backpack(paint: Paint): string {
  const { main, second, accent } = paint;
  return [
    strap('M452 190C452 110 548 110 548 190', accent, 20),
    shadedShape(
      'M286 300C290 200 380 164 500 164C620 164 710 200 714 300C730 500 740 700 730 840C726 880 700 892 660 894C560 902 440 902 340 894C300 892 274 880 270 840C260 700 270 500 286 300Z',
      main,
      80,
      { print: texture.twill(main, [250, 150, 500, 760]), highlights: [[340, 280, 310, 480, 320, 800, 40]] },
    ),
    seam('M282 420C290 260 390 216 500 216C610 216 710 260 718 420', main, 5, 0.5),
    line('M288 404C300 270 394 228 500 228C606 228 700 270 712 404', METAL, 3, 'stroke-dasharray="3 3"'),
    shadedShape(
      'M330 560C440 572 560 572 670 560C682 650 684 760 676 836C560 852 440 852 324 836C316 760 318 650 330 560Z',
      getTrimColor(paint),
      40,
      { highlights: [[380, 600, 370, 700, 380, 820, 30]] },
    ),
    shadedShape(
      'M322 548C440 560 560 560 678 548L674 614C560 628 440 628 326 614Z',
      mix(main, second, 0.12),
      16,
    ),
    shadedShape(
      chooseVariant(
        paint,
        'M452 396h96v64h-96z',
        'M448 426a52 52 0 0 1 104 0a52 52 0 0 1 -104 0z',
        'M336 404h328v44h-328z',
      ),
      accent,
      12,
    ),
    shadedShape('M484 600h32v54h-32z', accent, 8),
    path('M490 626h20v14h-20z', `fill="${METAL}"`),
  ].join('');
}

export function crossbody(paint: Paint): string {
  const { main, accent } = paint;
  return [
    strap('M282 480C250 260 340 130 500 130C660 130 750 260 718 480', mix(main, accent, 0.3), 18),
    shadedShape(
      'M258 470C400 486 600 486 742 470C762 560 764 660 748 740C736 776 700 788 660 790C560 798 440 798 340 790C300 788 264 776 252 740C236 660 238 560 258 470Z',
      main,
      60,
      { highlights: [[320, 520, 300, 620, 330, 760, 40]] },
    ),
    shadedShape(
      'M252 456C400 472 600 472 748 456C760 520 752 590 720 636C640 676 360 676 280 636C248 590 240 520 252 456Z',
      getTrimColor(paint),
      40,
      { highlights: [[330, 490, 330, 560, 380, 640, 40]] },
    ),
    stitch('M262 480C262 540 268 590 292 624C370 660 630 660 708 624C732 590 738 540 738 480', main),
    shadedShape(
      chooseVariant(
        paint,
        'M470 636h60v56q-30 16 -60 0z',
        'M400 640h200v40h-200z',
        'M484 470h32v220q-16 12 -32 0z',
      ),
      accent,
      10,
    ),
    `<circle cx="500" cy="666" r="10" fill="${METAL}" stroke="#75613a" stroke-width="2"/>`,
    ...[282, 718].map(
      (x) =>
        `<rect x="${x - 15}" y="450" width="30" height="40" rx="7" fill="none" stroke="${METAL}" stroke-width="7"/>`,
    ),
  ].join('');
}

/** The gift set's paper bag, with a ribbon and tissue paper. */
export function giftBag({ main, second, accent }: Paint): string {
  const tissue = shadedShape(
    'M300 340L330 250L380 300L420 220L470 290L500 230V360H300Z',
    lighten(second, 0.6),
    20,
    { folds: [[420, 224, 424, 290, 410, 350, 12]] },
  );
  return [
    tissue,
    mirrored(tissue),
    shadedShape('M262 330H738L752 880H248Z', main, 40, {
      highlights: [[330, 350, 320, 600, 318, 870, 50]],
      folds: [[690, 340, 660, 600, 700, 870, 26]],
    }),
    seam('M700 330L690 880M262 364H738', main, 2, 0.2),
    line('M404 410C400 230 430 170 500 170C570 170 600 230 596 410', accent, 12, 'stroke-linecap="round"'),
    path('M452 640a48 48 0 0 1 96 0zM446 650h108v8H446zM462 670h76v7h-76z', `fill="${accent}"`),
    softLine('M262 330H738', 10, darken(main, 0.6), 0.3, 3),
  ].join('');
}
