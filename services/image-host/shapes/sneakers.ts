import { group, line, path, repeat, seam, shadedShape, softLine, stitch } from '../draw/shadedShape';
import { texture } from '../draw/texture';
import { darken, lighten, mix } from '../draw/tone';
import { chooseVariant, type Paint } from './paint';
import { CREPE, GUM, RUBBER, sideMark } from './shoeParts';

type Lace = readonly [x1: number, y1: number, x2: number, y2: number];

const laces = (color: string, rows: readonly Lace[]) =>
  rows
    .map(([x1, y1, x2, y2]) => {
      const lace = `M${x1} ${y1}Q${(x1 + x2) / 2 + 5} ${(y1 + y2) / 2 - 8} ${x2} ${y2}`;
      return [
        line(lace, '#1d1a20', 14, 'stroke-linecap="round" stroke-opacity=".28" transform="translate(2 4)"'),
        line(lace, darken(color, 0.16), 11, 'stroke-linecap="round"'),
        line(lace, lighten(color, 0.3), 6.6, 'stroke-linecap="round" transform="translate(-.6 -1.6)"'),
      ].join('');
    })
    .join('');

const tread = (from: number, to: number, y: number, color: string) =>
  line(
    repeat(Math.floor((to - from) / 33), (index) => `M${from + index * 33} ${y}l-4 8`),
    darken(color, 0.8),
    3,
    'stroke-opacity=".7"',
  );

/** A running shoe of mesh and suede. */
export function runner(paint: Paint): string {
  const { main, second, accent } = paint;
  const cap = chooseVariant(paint, main, mix(main, accent, 0.85), darken(main, 0.34));
  const sole = chooseVariant(paint, lighten(second, 0.6), RUBBER, CREPE, GUM);
  const upper =
    'M102 612C94 566 128 538 182 524C262 504 338 478 404 436C452 404 490 370 518 344C536 330 560 332 572 350C592 392 640 414 694 410C744 406 782 378 806 346C818 332 844 334 850 352C860 392 852 420 860 462C870 510 878 550 874 596C640 640 340 660 102 612Z';
  return [
    shadedShape(
      'M486 386C494 340 508 310 536 298C560 290 580 302 582 322C586 352 578 384 564 400Z',
      mix(main, second, 0.35),
      20,
    ),
    shadedShape(
      'M566 350C620 330 760 328 822 346C806 400 752 430 694 430C640 430 590 400 566 350Z',
      darken(accent, 0.3),
      30,
    ),
    shadedShape(upper, second, 44, {
      print: texture.mesh(second, [180, 340, 690, 290]),
      folds: [
        [244, 520, 320, 522, 384, 480, 12],
        [230, 546, 310, 556, 372, 524, 8],
      ],
    }),
    shadedShape(
      'M598 398C628 420 662 430 700 428C700 470 660 500 612 520C560 542 520 560 486 614L372 620C420 580 470 540 520 500C556 470 580 440 598 398Z',
      main,
      22,
    ),
    shadedShape(
      'M100 612C92 564 128 538 184 523C206 518 222 520 230 530C250 556 296 566 350 560C420 552 450 566 474 616C340 640 200 636 100 612Z',
      cap,
      26,
    ),
    stitch('M206 532C240 564 296 576 352 570C410 564 440 576 460 612', cap),
    shadedShape(
      'M876 600C878 550 870 508 860 462C856 444 854 430 853 414C820 424 780 440 752 462C716 492 700 550 702 610Z',
      main,
      28,
    ),
    stitch('M852 428C820 438 786 452 762 472C730 500 714 550 716 606', main),
    shadedShape(
      'M360 462C420 430 474 386 514 346C530 334 546 344 546 360C544 400 510 440 468 474C436 500 404 518 376 520C350 512 344 480 360 462Z',
      main,
      18,
    ),
    laces(lighten(second, 0.5), [
      [376, 456, 420, 494],
      [410, 434, 456, 470],
      [444, 408, 490, 444],
      [476, 380, 518, 412],
      [506, 352, 540, 378],
    ]),
    sideMark(paint, 588, 446),
    softLine('M574 352C594 396 642 418 694 414C746 410 784 382 808 348', 18, lighten(main, 0.24), 1, 2),
    seam('M566 356C588 408 640 430 694 426C752 422 794 390 818 352', main, 1.8),
    shadedShape(
      'M804 348C812 324 850 322 856 346C860 370 858 390 857 410C836 400 816 378 804 348Z',
      accent,
      14,
    ),
    shadedShape(
      'M82 606C78 590 94 584 112 590C200 612 320 606 420 598C560 584 700 568 800 564C850 562 884 562 900 574C920 592 918 628 902 654C892 672 870 676 840 677C640 686 380 688 210 676C140 668 92 642 82 606Z',
      sole,
      26,
      {
        folds: [
          [430, 676, 540, 620, 660, 626, 12],
          [660, 676, 760, 620, 890, 612, 12],
        ],
      },
    ),
    line(
      'M250 640C360 652 480 632 600 618C700 606 800 600 904 598',
      accent,
      7,
      'stroke-linecap="round" stroke-opacity=".9"',
    ),
    shadedShape(
      'M130 648C200 676 380 686 560 684C700 682 820 680 900 658C896 684 876 692 840 692C640 702 380 704 230 692C180 686 146 672 130 648Z',
      darken(main, 0.4),
      8,
    ),
    tread(246, 860, 686, main),
  ].join('');
}

/** A low leather shoe on a flat sole. */
export function court(paint: Paint): string {
  const { main, second, accent } = paint;
  const sole = chooseVariant(paint, lighten(second, 0.66), GUM, RUBBER, CREPE);
  return group(
    'transform="translate(0 84) scale(1 .88)"',
    shadedShape(
      'M480 384C486 336 502 300 532 288C560 280 586 292 588 316C592 350 584 384 566 402Z',
      main,
      20,
    ),
    path('M516 306h48v34h-48z', `fill="${accent}"`),
    shadedShape(
      'M566 356C620 334 770 334 836 352C816 402 760 432 700 432C644 432 594 404 566 356Z',
      darken(second, 0.2),
      30,
    ),
    shadedShape(
      'M104 618C92 566 120 530 186 516C268 500 344 474 408 432C456 400 492 368 520 346C538 332 560 336 574 354C596 396 644 416 700 412C752 408 796 384 822 352C836 338 858 342 862 360C868 400 862 430 868 470C874 520 880 560 878 606Z',
      main,
      50,
      { folds: [[230, 522, 320, 528, 388, 474, 12]] },
    ),
    shadedShape('M104 618C92 566 120 530 186 516C230 506 262 512 284 540C304 566 318 594 322 622Z', main, 24),
    stitch('M220 520C258 528 292 566 306 616', main),
    line(
      [0, 1, 2]
        .map((row) => repeat(5 - row, (index) => `M${176 + row * 14 + index * 16} ${560 - row * 15}h.1`))
        .join(''),
      darken(main, 0.6),
      5,
      'stroke-linecap="round" stroke-opacity=".7"',
    ),
    shadedShape(
      'M366 466C424 432 476 388 516 350C532 338 550 346 552 364C560 400 584 420 614 430C590 480 540 530 480 560C440 580 400 560 372 522C356 500 350 480 366 466Z',
      main,
      20,
    ),
    stitch('M376 476C430 444 484 400 522 362', main),
    laces(lighten(second, 0.6), [
      [382, 456, 424, 494],
      [414, 434, 458, 470],
      [448, 408, 492, 444],
      [480, 380, 522, 414],
      [510, 354, 546, 384],
    ]),
    shadedShape(
      'M880 606C880 556 872 510 866 466C864 448 863 436 862 420C830 424 796 440 776 466C752 500 744 560 746 612Z',
      accent,
      24,
    ),
    seam('M566 360C590 410 642 432 700 428C760 424 806 394 832 356', main, 2),
    seam('M520 612C560 560 620 500 700 470', main, 2.4),
    sideMark(paint, 574, 474),
    shadedShape(
      'M84 616C82 602 94 600 108 602C340 618 640 610 880 592C900 592 910 602 910 620L908 664C906 680 896 686 880 687C640 696 360 698 160 690C120 688 96 664 84 616Z',
      sole,
      18,
    ),
    stitch('M108 618C340 634 640 626 898 608', darken(sole, 0.3), 2.6),
    shadedShape(
      'M112 666C300 684 660 682 908 668C906 688 896 696 880 697C640 706 360 708 170 700C140 698 124 684 112 666Z',
      mix(second, '#b98a55', 0.55),
      8,
    ),
  );
}

/** A canvas shoe that covers the ankle. */
export function highTop(paint: Paint): string {
  const { main, second, accent } = paint;
  const sole = chooseVariant(paint, lighten(second, 0.7), RUBBER, CREPE, GUM);
  const upper =
    'M118 648C106 600 132 566 200 552C290 534 372 512 434 468C484 430 512 380 528 320C540 270 546 220 548 184C600 200 720 200 776 180C796 260 806 330 822 400C838 480 862 560 872 640Z';
  return [
    shadedShape(
      'M512 340C508 270 512 196 530 154C552 140 580 146 588 166C594 220 580 300 560 350Z',
      main,
      20,
    ),
    shadedShape('M548 184C600 160 730 156 776 180C740 206 600 210 548 184Z', darken(second, 0.3), 16),
    shadedShape(upper, main, 50, {
      print: texture.twill(main, [110, 180, 770, 480]),
      folds: [
        [250, 548, 340, 556, 410, 500, 14],
        [800, 380, 740, 400, 690, 470, 14],
        [560, 420, 620, 440, 700, 420, 12],
      ],
    }),
    shadedShape(
      'M392 496C450 456 492 410 512 350C528 290 536 236 538 190L584 196C582 260 574 330 552 392C530 450 484 506 432 540C404 540 386 516 392 496Z',
      main,
      16,
    ),
    laces(lighten(second, 0.6), [
      [404, 492, 446, 524],
      [440, 462, 484, 492],
      [472, 424, 520, 450],
      [496, 382, 546, 402],
      [512, 336, 562, 352],
      [522, 288, 572, 300],
      [530, 240, 578, 250],
      [536, 200, 582, 206],
    ]),
    sideMark(paint, 596, 268, 0.94),
    shadedShape(
      'M752 187L776 180C796 260 806 330 822 400C838 480 862 560 872 640H842C834 560 808 480 794 404C778 330 768 262 752 187Z',
      accent,
      12,
    ),
    shadedShape('M100 650C96 590 130 560 200 551C240 546 262 560 268 590C274 620 274 640 272 656Z', sole, 24),
    shadedShape(
      'M92 648C90 636 100 634 114 636C340 650 640 646 872 628C894 628 902 636 902 652L900 694C898 708 888 714 872 715C640 722 360 724 170 718C126 716 102 694 92 648Z',
      sole,
      16,
    ),
    line('M110 664C340 680 640 676 898 656', accent, 6),
    line('M130 700C340 712 640 710 898 696', darken(sole, 0.4), 4, 'stroke-opacity=".6"'),
  ].join('');
}
