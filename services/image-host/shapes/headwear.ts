import { type Print, prints } from '../draw/print';
import { line, path, seam, shadedShape, stitch } from '../draw/shadedShape';
import { texture } from '../draw/texture';
import { darken, lighten } from '../draw/tone';
import { chooseVariant, getTrimColor, type Paint } from './paint';

export function cap(paint: Paint, _print: Print, isBack = false): string {
  const { main, second, accent } = paint;
  const trim = getTrimColor(paint);
  const crown = 'M236 560C224 380 330 236 500 232C670 236 776 380 764 560C680 590 320 590 236 560Z';
  if (isBack) {
    return [
      shadedShape(crown, main, 90, { highlights: [[330, 300, 270, 400, 280, 540, 40]] }),
      seam('M500 234V420M470 240C390 320 356 440 360 570M530 240C610 320 644 440 640 570', main, 3),
      shadedShape(
        'M372 574C376 470 430 424 500 424C570 424 624 470 628 574C560 584 440 584 372 574Z',
        '#e9e7e2',
        30,
      ),
      shadedShape('M360 540C460 558 540 558 640 540V578C540 596 460 596 360 578Z', main, 10),
      line('M540 548h40v34h-40z', '#a8926a', 7),
    ].join('');
  }
  return [
    shadedShape(crown, main, 90, {
      print: texture.twill(main, [220, 220, 560, 380]),
      highlights: [[340, 300, 270, 400, 290, 540, 44]],
      folds: [[640, 300, 690, 400, 690, 540, 16]],
    }),
    seam('M500 234V540M470 240C380 320 340 440 338 566M530 240C620 320 660 440 662 566', main, 3),
    stitch('M490 240V540M510 240V540', main),
    `<ellipse cx="500" cy="232" rx="20" ry="9" fill="${darken(main, 0.2)}"/>`,
    ...[400, 600].map(
      (x) =>
        `<circle cx="${x}" cy="350" r="8" fill="${darken(main, 0.5)}" stroke="${lighten(main, 0.2)}" stroke-width="3"/>`,
    ),
    shadedShape(
      chooseVariant(
        paint,
        'M462 400h76q10 0 10 10v44q0 10 -10 10h-76q-10 0 -10 -10v-44q0 -10 10 -10z',
        'M440 432a60 60 0 0 1 120 0a60 60 0 0 1 -120 0z',
        'M500 356L576 464H424Z',
      ),
      accent,
      12,
    ),
    path('M470 446a30 30 0 0 1 60 0z', `fill="${lighten(second, 0.4)}"`),
    shadedShape(
      'M238 552C330 514 670 514 762 552C802 590 816 650 800 690C700 632 300 632 200 690C184 650 198 590 238 552Z',
      trim,
      36,
      { highlights: [[260, 600, 500, 540, 740, 596, 40]] },
    ),
    stitch(
      'M228 574C340 540 660 540 772 574M214 606C330 568 670 568 786 606M206 640C320 598 680 598 794 640',
      trim,
    ),
  ].join('');
}

export function beanie(paint: Paint): string {
  const { main, accent } = paint;
  const trim = getTrimColor(paint);
  const patch = shadedShape('M456 636h88v56h-88z', accent, 10) + stitch('M462 642h76v44h-76z', accent);
  const stripe = line('M238 654C400 684 600 684 762 654', accent, 34);
  const bobble = shadedShape('M412 210a88 88 0 0 1 176 0a88 88 0 0 1 -176 0z', trim, 60);
  return [
    shadedShape('M262 620C250 420 340 250 500 246C660 250 750 420 738 620Z', main, 90, {
      print: texture.rib(main, [240, 240, 520, 400]),
      folds: [
        [500, 250, 470, 400, 476, 600, 20],
        [600, 290, 640, 420, 640, 600, 18],
      ],
      highlights: [[350, 340, 310, 460, 330, 610, 40]],
    }),
    shadedShape(
      'M244 570C400 600 600 600 756 570C764 620 764 680 756 736C600 768 400 768 244 736C236 680 236 620 244 570Z',
      trim,
      50,
      { print: texture.rib(trim, [236, 560, 530, 210]) },
    ),
    chooseVariant(paint, patch, bobble, stripe, '', bobble + stripe),
  ].join('');
}

export function bucketHat(paint: Paint, print: Print): string {
  const { main, accent } = paint;
  const pattern = prints[print](paint);
  return [
    shadedShape(
      'M318 520C320 420 340 330 370 306C440 286 560 286 630 306C660 330 680 420 682 520Z',
      main,
      60,
      {
        print: pattern,
        folds: [[380, 330, 370, 420, 380, 510, 14]],
        highlights: [[430, 330, 420, 420, 430, 510, 40]],
      },
    ),
    seam('M370 306C440 330 560 330 630 306', main, 3),
    line('M319 486C420 512 580 512 681 486', accent, chooseVariant(paint, 0, 26, 54)),
    shadedShape(
      'M318 504C420 530 580 530 682 504C760 560 830 630 850 690C700 760 300 760 150 690C170 630 240 560 318 504Z',
      getTrimColor(paint),
      70,
      {
        print: pattern,
        folds: [
          [360, 530, 300, 620, 290, 720, 24],
          [640, 530, 690, 620, 700, 724, 24],
        ],
        highlights: [[470, 540, 450, 640, 440, 740, 50]],
      },
    ),
    ...[0, 1, 2, 3].map((row) =>
      stitch(
        `M${290 - row * 32} ${544 + row * 36}C420 ${578 + row * 40} 580 ${578 + row * 40} ${710 + row * 32} ${544 + row * 36}`,
        main,
      ),
    ),
  ].join('');
}
