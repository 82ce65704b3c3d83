import { cloth, group, path, seam, softLine, stitch } from '../draw/cloth';
import type { Pen } from '../draw/pen';
import { texture } from '../draw/texture';
import { darken, lighten, mix } from '../draw/tone';

export type Paint = { main: string; second: string; accent: string };

const UPPER =
  'M102 612C94 566 128 538 182 524C262 504 338 478 404 436C452 404 490 370 518 344C536 330 560 332 572 350C592 392 640 414 694 410C744 406 782 378 806 346C818 332 844 334 850 352C860 392 852 420 860 462C870 510 878 550 874 596C640 640 340 660 102 612Z';

export function laces(color: string, rows: readonly (readonly [number, number, number, number])[], width = 11): string {
  return rows.map(([x1, y1, x2, y2]) => {
    const line = `M${x1} ${y1}Q${(x1 + x2) / 2 + 5} ${(y1 + y2) / 2 - 8} ${x2} ${y2}`;
    return [
      path(line, `fill="none" stroke="#1d1a20" stroke-width="${width + 3}" stroke-linecap="round" stroke-opacity=".28" transform="translate(2 4)"`),
      path(line, `fill="none" stroke="${darken(color, 0.16)}" stroke-width="${width}" stroke-linecap="round"`),
      path(line, `fill="none" stroke="${lighten(color, 0.3)}" stroke-width="${width * 0.6}" stroke-linecap="round" transform="translate(-.6 -1.6)"`),
    ].join('');
  }).join('');
}

export function runner(pen: Pen, { main, second, accent }: Paint): string {
  const sole = lighten(second, 0.6);
  return [
    cloth(pen, 'M486 386C494 340 508 306 536 292C562 284 584 296 586 318C590 350 580 384 566 400Z', mix(main, second, 0.35), { round: 20 }),
    cloth(pen, 'M566 350C610 318 760 314 822 346C806 400 752 430 694 430C640 430 590 400 566 350Z', darken(accent, 0.3), { round: 36 }),
    cloth(pen, UPPER, second, {
      round: 44,
      print: texture.mesh(second, [180, 340, 690, 290]),
      folds: [[244, 520, 320, 522, 384, 480, 12], [230, 546, 310, 556, 372, 524, 8]],
    }),
    // Quarter: the suede that runs from the eyelets to the heel.
    cloth(pen, 'M598 398C628 420 662 430 700 428C700 470 660 500 612 520C560 542 520 560 486 614L372 620C420 580 470 540 520 500C556 470 580 440 598 398Z', main, { round: 22 }),
    cloth(pen, 'M100 612C92 564 128 538 184 523C206 518 222 520 230 530C250 556 296 566 350 560C420 552 450 566 474 616C340 640 200 636 100 612Z', main, { round: 26 }),
    stitch('M206 532C240 564 296 576 352 570C410 564 440 576 460 612', main),
    cloth(pen, 'M876 600C878 550 870 508 860 462C856 444 854 430 853 414C820 424 780 440 752 462C716 492 700 550 702 610Z', main, { round: 28 }),
    stitch('M852 428C820 438 786 452 762 472C730 500 714 550 716 606', main),
    cloth(pen, 'M360 462C420 430 474 386 514 346C530 334 546 344 546 360C544 400 510 440 468 474C436 500 404 518 376 520C350 512 344 480 360 462Z', main, { round: 18 }),
    laces(lighten(second, 0.5), [[376, 456, 420, 494], [410, 434, 456, 470], [444, 408, 490, 444], [476, 380, 518, 412], [506, 352, 540, 378]]),
    // The maker's two bars.
    cloth(pen, 'M596 536C624 508 650 480 664 446L690 446C680 490 652 530 626 566L586 572Z', accent, { round: 10 }),
    cloth(pen, 'M646 532C672 504 694 476 706 446L728 442C722 486 700 526 676 560L638 566Z', accent, { round: 10 }),
    softLine('M574 352C594 396 642 418 694 414C746 410 784 382 808 348', 18, lighten(main, 0.24), 1, 2),
    seam('M566 356C588 408 640 430 694 426C752 422 794 390 818 352', main, 1.8),
    cloth(pen, 'M804 348C812 324 850 322 856 346C860 370 858 390 857 410C836 400 816 378 804 348Z', accent, { round: 14 }),
    cloth(pen, 'M82 606C78 590 94 584 112 590C200 612 320 606 420 598C560 584 700 568 800 564C850 562 884 562 900 574C920 592 918 628 902 654C892 672 870 676 840 677C640 686 380 688 210 676C140 668 92 642 82 606Z', sole, {
      round: 26,
      folds: [[430, 676, 540, 620, 660, 626, 12], [660, 676, 760, 620, 890, 612, 12]],
    }),
    path('M250 640C360 652 480 632 600 618C700 606 800 600 904 598', `fill="none" stroke="${accent}" stroke-width="7" stroke-linecap="round" stroke-opacity=".9"`),
    cloth(pen, 'M130 648C200 676 380 686 560 684C700 682 820 680 900 658C896 684 876 692 840 692C640 702 380 704 230 692C180 686 146 672 130 648Z', darken(main, 0.4), { round: 8 }),
    group(`stroke="${darken(main, 0.8)}" stroke-width="3" stroke-opacity=".7"`, path(Array.from({ length: 19 }, (_, index) => `M${246 + index * 33} 686l-5 11`).join(''), '')),
  ].join('');
}
