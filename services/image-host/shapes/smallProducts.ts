import { type Print, prints } from '../draw/print';
import {
  group,
  line,
  mirrored,
  path,
  repeat,
  seam,
  shadedShape,
  softLine,
  stitch,
} from '../draw/shadedShape';
import { texture } from '../draw/texture';
import { darken, edgeColor, lighten, mix } from '../draw/tone';
import { chooseVariant, getTrimColor, type Paint } from './paint';

export function socks(paint: Paint): string {
  const { main, second, accent } = paint;
  const heel = chooseVariant(paint, mix(main, second, 0.5), accent, edgeColor(main, 0.4));
  const stripes = chooseVariant(
    paint,
    'M340 250H540V274H340ZM340 290H540V314H340Z',
    'M340 230H540V310H340Z',
    'M340 210H540V226H340ZM340 246H540V262H340ZM340 282H540V298H340Z',
    'M340 140H540V196H340Z',
    'M340 340H540V356H340ZM340 372H540V436H340Z',
  );
  const sock = [
    shadedShape(
      'M360 150C410 162 470 162 520 150C524 300 520 460 516 560C512 650 440 700 370 780C330 830 270 850 226 820C186 790 190 736 230 690C300 610 350 560 358 480C364 380 362 260 360 150Z',
      main,
      50,
      {
        print: texture.rib(main, [340, 140, 200, 330]) + path(stripes, `fill="${accent}"`),
        folds: [
          [514, 560, 440, 540, 380, 580, 16],
          [480, 640, 430, 600, 380, 620, 12],
        ],
        highlights: [[400, 190, 392, 360, 400, 500, 30]],
      },
    ),
    shadedShape('M516 540C514 650 440 700 400 742C400 660 440 560 516 540Z', heel, 20),
    shadedShape(
      'M232 688C190 736 184 792 226 820C262 842 300 834 334 812C330 760 290 700 232 688Z',
      heel,
      20,
    ),
  ].join('');
  return (
    group('transform="translate(210 -20) rotate(6 400 500)"', sock) +
    group('transform="translate(20 20)"', sock)
  );
}

export function scarf(paint: Paint, print: Print): string {
  const { main, accent } = paint;
  const trim = getTrimColor(paint);
  const pattern =
    print === 'plain'
      ? path('M0 700H1000V724H0ZM0 744H1000V768H0Z', `fill="${accent}"`)
      : prints[print](paint);
  const fringe = (x: number, y: number) =>
    line(
      repeat(15, (index) => `M${x + index * 11} ${y}l-2 44`),
      darken(trim, 0.12),
      6,
      'stroke-linecap="round"',
    );
  return [
    fringe(330, 860),
    shadedShape('M330 300C400 320 450 320 500 300L494 866H322Z', main, 40, {
      print: pattern + texture.knit(main, [310, 290, 200, 600]),
      folds: [[430, 330, 400, 560, 420, 850, 20]],
    }),
    fringe(520, 780),
    shadedShape('M500 300C560 320 620 320 676 300L690 786H512Z', main, 40, {
      print: pattern + texture.knit(main, [500, 290, 200, 520]),
      folds: [[590, 330, 610, 520, 590, 780, 20]],
    }),
    shadedShape(
      'M300 240C340 130 660 130 700 240C730 320 680 380 600 370C540 350 460 350 400 370C320 380 270 320 300 240Z',
      trim,
      70,
      {
        print: texture.knit(trim, [290, 140, 430, 250]),
        folds: [
          [330, 220, 500, 330, 680, 230, 30],
          [350, 300, 500, 360, 650, 300, 20],
        ],
        highlights: [[340, 200, 500, 240, 660, 200, 40]],
      },
    ),
  ].join('');
}

export function belt(paint: Paint): string {
  const { main } = paint;
  const metal = chooseVariant(paint, '#b6a27c', '#c9cbcc', '#2d2c30', '#a8603c');
  return [
    shadedShape(
      'M170 420C170 300 830 300 830 420C830 560 170 560 170 420ZM226 420C226 510 774 510 774 420C774 350 226 350 226 420Z',
      darken(main, 0.25),
      20,
    ),
    shadedShape('M170 420C190 540 810 540 830 420L836 500C810 640 190 640 164 500Z', main, 24, {
      highlights: [[220, 520, 500, 580, 780, 510, 30]],
    }),
    stitch('M178 446C220 552 780 552 822 446M172 494C210 622 790 622 828 494', main),
    `<rect x="420" y="506" width="120" height="116" rx="12" fill="none" stroke="${darken(metal, 0.5)}" stroke-width="18"/><rect x="420" y="504" width="120" height="116" rx="12" fill="none" stroke="${metal}" stroke-width="14"/>`,
    line('M426 562H530', metal, 10, 'stroke-linecap="round"'),
    line('M600 576h.1M650 570h.1M700 560h.1', darken(main, 0.8), 11, 'stroke-linecap="round"'),
  ].join('');
}

export function sunglasses(paint: Paint): string {
  const { main, accent } = paint;
  const lens = chooseVariant(paint, mix(accent, '#2a2622', 0.55), '#39473c', '#a8743c', '#5b7690', '#b98a92');
  const arm = chooseVariant(paint, main, accent, '#c9b48a');
  const half = [
    line('M176 430C120 440 112 500 130 590', darken(arm, 0.2), 22, 'stroke-linecap="round"'),
    shadedShape(
      'M170 400C260 372 400 376 474 402C486 470 462 580 390 612C320 632 230 622 200 576C176 530 164 460 170 400Z',
      main,
      14,
    ),
    shadedShape(
      'M202 430C280 408 386 410 446 430C452 486 430 560 376 582C320 598 248 590 226 554C208 520 200 476 202 430Z',
      lens,
      30,
      { highlights: [[230, 560, 260, 480, 360, 430, 44]] },
    ),
    path('M186 418h22v10h-22z', 'fill="#c9b48a"'),
  ].join('');
  return [half, mirrored(half), line('M470 430C486 410 514 410 530 430', arm, 20)].join('');
}

export function wallet(paint: Paint): string {
  const { main, accent } = paint;
  return [
    shadedShape(
      'M216 340q0 -30 30 -30H740q30 0 30 30V670q0 30 -30 30H246q-30 0 -30 -30Z',
      darken(main, 0.16),
      24,
    ),
    shadedShape('M270 380H730V420H270Z', mix(accent, '#ffffff', 0.3), 8),
    shadedShape('M216 410q0 -14 14 -14H770V676q0 30 -30 30H246q-30 0 -30 -30Z', main, 50, {
      highlights: [[260, 440, 400, 470, 620, 420, 50]],
    }),
    stitch('M230 412H756V672q0 20 -20 20H250q-20 0 -20 -20Z', main),
    shadedShape('M216 600H770V676q0 30 -30 30H246q-30 0 -30 -30Z', getTrimColor(paint), 24),
    path('M640 640h80v10h-80zM640 656h50v6h-50z', `fill="${darken(main, 0.4)}"`),
    seam('M216 410H770', main, 3, 0.4),
  ].join('');
}

/** A baby's bodysuit with snaps. */
export function bodysuit(paint: Paint, print: Print): string {
  const { main, accent } = paint;
  const sleeve = shadedShape(
    'M300 236C240 256 208 300 180 372C210 410 250 428 296 430C308 390 318 350 322 320Z',
    getTrimColor(paint),
    34,
    { print: prints[print](paint), folds: [[316, 330, 270, 330, 230, 370, 12]] },
  );
  return [
    sleeve,
    mirrored(sleeve),
    shadedShape('M400 180C440 166 560 166 600 180L570 280H430Z', darken(main, 0.3), 20),
    shadedShape(
      'M396 180C360 200 320 220 298 236C310 340 312 440 306 560C302 640 296 680 290 710C350 720 400 760 430 850C470 862 530 862 570 850C600 760 650 720 710 710C704 680 698 640 694 560C688 440 690 340 702 236C680 220 640 200 604 180C580 270 420 270 396 180Z',
      main,
      70,
      {
        print: prints[print](paint),
        folds: [
          [310, 420, 360, 460, 380, 560, 18],
          [690, 440, 640, 480, 620, 580, 18],
          [430, 840, 440, 760, 420, 700, 14],
        ],
        highlights: [[430, 330, 410, 500, 440, 700, 44]],
      },
    ),
    shadedShape('M396 180C420 262 580 262 604 180L622 188C600 290 400 290 378 188Z', accent, 12),
    line('M290 706C352 718 404 760 434 850M710 706C648 718 596 760 566 850', accent, 12),
    path(
      chooseVariant(
        paint,
        '',
        'M540 330h96v92q-48 26 -96 0z',
        'M440 520a60 60 0 0 1 120 0a60 60 0 0 1 -120 0z',
      ),
      `fill="${accent}"`,
    ),
    ...[456, 500, 544].map(
      (x) =>
        `<circle cx="${x}" cy="832" r="8" fill="${lighten(accent, 0.5)}" stroke="${darken(accent, 0.3)}" stroke-width="2"/>`,
    ),
    softLine('M440 800H560', 6, darken(main, 0.5), 0.2, 2),
  ].join('');
}
