import { line, mirrored, path, shadedShape, stitch } from '../draw/shadedShape';
import { texture } from '../draw/texture';
import { darken, lighten } from '../draw/tone';
import type { Paint } from './paint';
import type { UpperGarment } from './upperGarment';

/**
 * Returns a garment's collar, hood or neckline: "behind" is the layer below the garment, "over" the one above it, and
 * "top" is where the buttons or the zip start.
 */
export function getNeck({ neck, front: closing }: UpperGarment, paint: Paint, isBack: boolean) {
  const { main, second } = paint;
  const inside = darken(main, 0.34);
  const hollow = shadedShape('M410 150C440 132 560 132 590 150C576 220 424 220 410 150Z', inside, 24);
  const label = path('M484 150h32v16h-32z', `fill="${lighten(second, 0.7)}" fill-opacity=".9"`);
  if (isBack && neck !== 'hood') {
    const band =
      neck === 'crew' || neck === 'vee'
        ? 'M410 150C440 166 560 166 590 150L606 157C560 184 440 184 394 157Z'
        : 'M404 152C420 100 580 100 596 152C560 178 440 178 404 152Z';
    return { behind: '', over: shadedShape(band, main, 14), top: 176 };
  }
  switch (neck) {
    case 'crew':
      return {
        behind: hollow + label,
        over:
          shadedShape('M410 150C430 216 570 216 590 150L610 158C592 246 408 246 390 158Z', main, 14, {
            print: texture.rib(main, [380, 140, 240, 110]),
          }) + stitch('M384 162C402 256 598 256 616 162', main),
        top: 222,
      };
    case 'vee':
      return {
        behind: shadedShape('M410 150C440 132 560 132 590 150L500 290Z', inside, 24) + label,
        over: shadedShape('M410 150L500 284L590 150L611 158L500 318L389 158Z', main, 12),
        top: 304,
      };
    case 'mock':
      return {
        behind: '',
        over: shadedShape(
          'M404 156C412 128 416 108 420 92C460 76 540 76 580 92C584 108 588 128 596 156C570 206 430 206 404 156Z',
          main,
          26,
          { print: texture.rib(main, [400, 70, 200, 130]), folds: [[410, 150, 500, 176, 590, 150, 8]] },
        ),
        top: 196,
      };
    case 'stand':
      return {
        behind: '',
        over:
          shadedShape(
            'M404 158C410 130 414 112 420 98C460 84 540 84 580 98C586 112 590 130 596 158C570 206 430 206 404 158Z',
            main,
            20,
          ) + shadedShape('M420 98C460 84 540 84 580 98C552 116 448 116 420 98Z', inside, 10),
        top: closing ? 112 : 196,
      };
    case 'collar': {
      const half =
        shadedShape(
          'M412 132C420 170 460 196 500 206L452 268C420 246 392 206 384 168C390 150 400 138 412 132Z',
          main,
          12,
        ) + stitch('M396 168C406 202 428 234 450 254', main);
      return {
        behind: shadedShape('M412 150C420 112 580 112 588 150C570 206 430 206 412 150Z', inside, 24) + label,
        over: half + mirrored(half),
        top: 208,
      };
    }
    case 'camp': {
      const half = shadedShape(
        'M412 138C430 196 470 250 500 292L462 300L430 262L396 276C376 238 372 196 384 164Z',
        main,
        12,
      );
      return {
        behind: shadedShape('M410 150C440 128 560 128 590 150L500 300Z', inside, 24) + label,
        over: half + mirrored(half),
        top: 290,
      };
    }
    case 'lapel': {
      const half = shadedShape(
        'M412 136C430 230 470 340 500 424L470 440C420 390 372 330 356 292L398 270L364 244C362 206 372 176 386 160Z',
        main,
        14,
      );
      return {
        behind: shadedShape('M410 150C440 126 560 126 590 150L500 420Z', lighten(second, 0.3), 30) + label,
        over: half + mirrored(half),
        top: 424,
      };
    }
    case 'hood': {
      if (isBack) {
        const hood = shadedShape(
          'M386 176C360 120 380 44 500 36C620 44 640 120 614 176C600 232 560 264 500 268C440 264 400 232 386 176Z',
          main,
          60,
          { folds: [[500, 40, 508, 150, 500, 262, 10]], highlights: [[440, 70, 412, 140, 440, 220, 20]] },
        );
        return { behind: '', over: hood, top: 276 };
      }
      const cord = 'M458 250C454 300 466 340 458 392M542 250C548 296 534 330 542 376';
      const drawCord = (color: string, width: number, more = '') =>
        line(cord, color, width, `stroke-linecap="round" ${more}`);
      const cords = [
        drawCord('#17141c', 9, 'stroke-opacity=".25" transform="translate(3 4)"'),
        drawCord(lighten(second, 0.35), 7),
        line('M458 380v18M542 364v18', darken(second, 0.4), 8, 'stroke-linecap="round"'),
      ];
      const edge = shadedShape(
        'M388 180C404 232 450 262 500 282C550 262 596 232 612 180L584 168C574 208 534 238 500 252C466 238 426 208 416 168Z',
        main,
        12,
      );
      return {
        behind:
          shadedShape(
            'M388 184C360 120 384 42 500 34C616 42 640 120 612 184C590 226 410 226 388 184Z',
            main,
            40,
            { highlights: [[420, 66, 392, 110, 404, 170, 16]] },
          ) +
          shadedShape(
            'M418 176C408 116 434 76 500 72C566 76 592 116 582 176C570 212 530 244 500 258C470 244 430 212 418 176Z',
            inside,
            44,
          ),
        over: closing === 'zip' ? edge : edge + cords.join(''),
        top: 276,
      };
    }
  }
}
