import { line, path, repeat, seam, shadedShape, softLine, stitch } from '../draw/shadedShape';
import { darken, lighten, mix } from '../draw/tone';
import { chooseVariant, type Paint } from './paint';
import { CREPE, GUM, RUBBER } from './shoeParts';

/** An ankle boot with elastic sides. */
export function boot(paint: Paint): string {
  const { main, second, accent } = paint;
  const elastic = chooseVariant(
    paint,
    mix(main, second, 0.16),
    accent,
    RUBBER,
    mix(main, second, 0.8),
    darken(main, 0.3),
  );
  const sole = chooseVariant(paint, darken(mix(main, '#2a211c', 0.6), 0.3), GUM, CREPE);
  return [
    shadedShape('M520 150C580 130 720 130 790 150C740 176 580 176 520 150Z', darken(main, 0.5), 16),
    shadedShape(
      'M110 640C104 586 146 556 220 540C320 520 420 490 470 420C506 366 516 250 520 150C590 172 730 172 790 150C796 260 800 360 816 440C832 520 862 580 866 640Z',
      main,
      70,
      {
        folds: [
          [420, 470, 500, 480, 560, 440, 18],
          [480, 400, 540, 420, 600, 400, 14],
          [800, 400, 740, 430, 700, 500, 14],
          [230, 546, 300, 560, 380, 520, 14],
        ],
        highlights: [
          [200, 580, 260, 550, 350, 530, 30],
          [560, 200, 548, 320, 520, 420, 26],
        ],
      },
    ),
    shadedShape('M590 166L720 166C716 280 690 370 656 420C620 370 596 280 590 166Z', elastic, 20, {
      print: line(
        repeat(17, (index) => `M${588 + index * 8.4} 160V430`),
        darken(elastic, 0.6),
        3,
        'stroke-opacity=".4"',
      ),
    }),
    shadedShape('M746 160h32v-44q-16 -14 -32 0z', elastic, 8),
    stitch('M656 432C650 520 640 580 640 634', main),
    shadedShape(
      'M92 640C90 628 104 626 120 630C340 650 600 650 868 630C884 630 890 640 890 652L886 724C884 732 878 734 868 734H706C696 734 692 728 690 716C640 700 560 700 500 704C360 712 220 712 150 700C112 692 94 668 92 640Z',
      sole,
      16,
    ),
    stitch('M112 646C340 664 600 664 880 644', lighten(second, 0.2), 3),
  ].join('');
}

/** A clog of cork and suede. */
export function clog(paint: Paint): string {
  const { main, second, accent } = paint;
  const strap = chooseVariant(paint, main, accent, mix(main, second, 0.7));
  const cork = chooseVariant(paint, '#c69c6d', CREPE, '#8d6a4a', '#56514e');
  return [
    shadedShape(
      'M420 470C560 430 800 440 890 520C880 570 820 590 700 594L420 580Z',
      darken(mix(cork, second, 0.3), 0.12),
      40,
    ),
    shadedShape(
      'M104 610C92 540 140 480 240 452C340 424 440 420 520 452C560 470 570 520 560 600C420 632 220 636 104 610Z',
      main,
      70,
      { folds: [[360, 440, 380, 520, 360, 610, 14]], highlights: [[170, 540, 260, 470, 400, 450, 40]] },
    ),
    seam('M520 454C556 472 566 520 556 600', main, 6, 0.2),
    shadedShape(
      'M470 500L640 470C700 462 790 470 846 500L852 528C790 500 700 494 640 504L476 540Z',
      strap,
      16,
    ),
    line('M548 482h50v44h-50z', '#b79a62', 8),
    line('M574 480v46', '#8f7440', 5),
    shadedShape(
      'M86 604C84 590 98 588 112 594C240 628 420 620 560 596C680 580 800 572 888 560C908 566 912 590 906 620C900 652 880 664 840 666C620 682 360 690 190 676C130 668 94 642 86 604Z',
      cork,
      20,
      {
        print: line(
          repeat(60, (index) => `M${100 + ((index * 137) % 800)} ${600 + ((index * 53) % 80)}h5`),
          darken(cork, 0.4),
          4,
          'stroke-opacity=".45" stroke-linecap="round"',
        ),
      },
    ),
    shadedShape(
      'M112 650C240 684 640 684 896 646C888 674 872 682 840 684C620 700 360 706 200 694C156 688 126 674 112 650Z',
      darken(cork, 0.72),
      8,
    ),
  ].join('');
}

/** A loafer with a strap over its apron. */
export function loafer(paint: Paint): string {
  const { main, second, accent } = paint;
  const saddle = chooseVariant(paint, main, mix(main, second, 0.62), mix(main, accent, 0.7));
  const sole = chooseVariant(paint, darken(main, 0.74), GUM, CREPE, mix(main, '#7a5236', 0.7));
  return [
    shadedShape('M470 440C560 400 770 400 850 440C800 500 560 510 470 440Z', mix(main, '#c8a27a', 0.6), 30),
    shadedShape(
      'M104 616C98 566 140 536 220 520C320 500 400 470 456 428C476 414 498 420 510 438C560 500 780 510 836 436C850 424 866 430 868 446C870 500 876 560 876 612Z',
      main,
      60,
      {
        highlights: [
          [180, 560, 250, 530, 360, 510, 34],
          [600, 540, 700, 530, 820, 500, 30],
        ],
      },
    ),
    shadedShape(
      'M196 552C260 530 380 500 452 452C470 446 484 454 490 466C470 520 380 566 260 584C210 590 180 572 196 552Z',
      lighten(main, 0.05),
      24,
    ),
    stitch('M186 558C170 582 208 600 262 594C390 576 486 524 506 464', main, 3),
    shadedShape(
      'M350 500C420 470 470 440 500 436L560 504C540 556 480 590 420 612L372 610C410 580 430 550 420 530Z',
      saddle,
      16,
    ),
    path('M414 520L470 490L478 502L424 534Z', `fill="${darken(saddle, 0.7)}"`),
    shadedShape(
      'M90 612C90 602 102 602 116 604C340 624 620 620 880 600C892 602 896 612 896 624L892 690C890 696 886 698 876 698H740C730 698 726 692 724 680C640 664 540 664 480 668C340 678 220 678 156 668C116 658 92 640 90 612Z',
      sole,
      12,
    ),
    softLine('M120 622C340 640 620 636 890 618', 5, '#c9a77c', 0.7, 2),
  ].join('');
}

/** A slide for the pool and the sofa. */
export function slide(paint: Paint): string {
  const { main, second, accent } = paint;
  const bed = chooseVariant(paint, second, CREPE, RUBBER, mix(main, second, 0.3));
  return [
    shadedShape(
      'M92 610C96 560 160 540 260 540C420 540 640 560 800 540C870 532 910 556 908 596C906 640 880 664 820 668C620 684 340 690 190 676C124 668 90 644 92 610Z',
      bed,
      34,
      { highlights: [[200, 560, 460, 570, 820, 552, 30]] },
    ),
    shadedShape('M540 500C600 516 636 560 626 600L560 612Z', darken(main, 0.45), 20),
    shadedShape(
      'M190 612C192 540 236 476 320 452C420 426 530 446 574 528C590 560 596 590 592 616C460 650 300 650 190 612Z',
      main,
      50,
      { highlights: [[230, 560, 260, 480, 380, 460, 34]] },
    ),
    shadedShape('M262 498C340 444 470 452 530 520L520 548C460 490 360 482 282 526Z', accent, 10),
    stitch('M556 522C574 556 580 586 578 612M212 604C214 546 254 490 330 466', main),
    shadedShape(
      'M104 650C240 684 700 676 900 630C892 668 872 682 820 686C620 702 340 708 200 694C146 688 116 672 104 650Z',
      darken(bed, 0.5),
      8,
    ),
  ].join('');
}
