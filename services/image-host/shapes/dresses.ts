import { type Print, prints } from '../draw/print';
import { type Fold, line, mirrored, seam, shadedShape, stitch } from '../draw/shadedShape';
import { texture } from '../draw/texture';
import { darken, lighten } from '../draw/tone';
import { chooseVariant, getTrimColor, type Paint } from './paint';

const getHangingFolds = (top: number, hem: number, left: number): Fold[] =>
  [0.14, 0.3, 0.46, 0.62, 0.8].map((share, index) => {
    const x = left + (1000 - left * 2) * share;
    return [
      500 + (x - 500) * 0.4,
      top + (index % 2) * 60,
      x + 10,
      (top + hem) / 2,
      x,
      hem + 10,
      20 + (index % 3) * 6,
    ];
  });

/** A dress on thin straps, cut on the bias. */
export function slipDress(paint: Paint, print: Print, isBack = false): string {
  const { main } = paint;
  const trim = getTrimColor(paint);
  const strap = `M398 226C396 160 404 110 420 70M602 226C604 160 596 110 580 70`;
  const top = isBack
    ? 'M380 250C440 292 560 292 620 250'
    : 'M380 250C390 236 394 226 400 218C430 262 470 286 500 296C530 286 570 262 600 218C606 226 610 236 620 250';
  const outline = `${top}C624 330 606 400 612 460C640 600 690 760 716 918C580 946 420 946 284 918C310 760 360 600 388 460C394 400 376 330 380 250Z`;
  return [
    line(strap, darken(trim, 0.2), chooseVariant(paint, 9, 22, 9)),
    shadedShape(outline, main, 60, {
      print: prints[print](paint),
      folds: getHangingFolds(470, 930, 300),
      highlights: [
        [470, 320, 430, 600, 420, 900, 44],
        [560, 480, 580, 700, 600, 900, 30],
      ],
    }),
    line('M292 896C420 922 580 922 708 896', trim, 36),
    stitch('M286 902C420 930 580 930 714 902', main),
  ].join('');
}

/** A long knitted dress without sleeves. */
export function knitDress(paint: Paint, print: Print, isBack = false): string {
  const { main } = paint;
  const dip = isBack ? 140 : 208;
  return [
    isBack ? '' : shadedShape('M426 96C450 84 550 84 574 96L560 190H440Z', darken(main, 0.34), 20),
    shadedShape(
      `M426 96L384 108C390 190 372 250 356 300C372 400 384 440 380 520C350 660 344 800 350 930C430 946 570 946 650 930C656 800 650 660 620 520C616 440 628 400 644 300C628 250 610 190 616 108L574 96C566 ${dip + 20} 434 ${dip + 20} 426 96Z`,
      main,
      60,
      {
        print: prints[print](paint) + texture.rib(main, [340, 80, 320, 880]),
        folds: [
          [366, 310, 420, 360, 470, 350, 14],
          [634, 310, 580, 370, 520, 380, 14],
          [386, 530, 450, 560, 560, 540, 12],
        ],
        highlights: [[450, 260, 430, 560, 440, 900, 40]],
      },
    ),
    seam('M384 108C390 190 372 250 356 300M616 108C610 190 628 250 644 300', getTrimColor(paint), 14, 0),
  ].join('');
}

/** A skirt that falls in pleats from its waistband. */
export function skirt(paint: Paint, print: Print): string {
  const { main, accent } = paint;
  const pleat = [0, 1, 2, 3]
    .map((index) => `M${400 + index * 30} 214L${292 + index * 62} ${868 + index * 3}`)
    .join('');
  const half = seam(pleat, main, 3, 0.4);
  return [
    shadedShape(
      'M384 196C360 420 300 660 254 858C420 892 580 892 746 858C700 660 640 420 616 196Z',
      main,
      60,
      {
        print: prints[print](paint),
        folds: getHangingFolds(210, 872, 262),
        highlights: [
          [440, 240, 400, 500, 360, 850, 34],
          [540, 240, 560, 500, 580, 860, 30],
        ],
      },
    ),
    half,
    mirrored(half),
    line('M262 832C420 864 580 864 738 832', accent, chooseVariant(paint, 0, 14, 40)),
    shadedShape(
      'M380 156C460 168 540 168 620 156L620 204C540 216 460 216 380 204Z',
      lighten(getTrimColor(paint), 0.04),
      14,
    ),
  ].join('');
}
