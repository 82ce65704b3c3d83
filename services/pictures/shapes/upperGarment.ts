import { cloth, type Fold, group, mirrored, path, seam, softLine, stitch } from '../draw/cloth';
import type { Pen } from '../draw/pen';
import { type Print, prints } from '../draw/print';
import { type Texture, texture } from '../draw/texture';
import { darken, edge, lighten, mix } from '../draw/tone';
import type { Paint } from './paint';

export type UpperGarment = {
  sleeve: 'none' | 'short' | 'long';
  neck: 'crew' | 'vee' | 'mock' | 'collar' | 'camp' | 'hood' | 'stand' | 'lapel';
  front?: 'buttons' | 'placket' | 'zip' | 'halfZip';
  pocket?: 'chest' | 'kangaroo' | 'patch' | 'slant' | 'flap' | 'twoChest';
  /** Ribbed cuffs and hem. */
  rib?: boolean;
  hem: number;
  /** How much wider the hem is than the chest. */
  flare?: number;
  quilted?: boolean;
  cloth?: Texture;
};

const bodyOf = (hem: number, flare: number, dip: number) => {
  const side = 284 - flare;
  return `M410 150C384 168 330 184 290 198C276 260 274 330 284 392C283 ${(392 + hem) / 2} ${side + 4} ${hem - 120} ${side} ${hem}C420 ${hem + 18} 580 ${hem + 18} ${1000 - side} ${hem}C${996 - side} ${hem - 120} 717 ${(392 + hem) / 2} 716 392C726 330 724 260 710 198C670 184 616 168 590 150C572 ${dip} 428 ${dip} 410 150Z`;
};

const SLEEVES = {
  short: {
    outline: 'M292 197C238 212 208 248 186 290C154 346 126 404 106 452C140 482 182 500 228 508C246 470 266 432 285 398C274 330 276 262 292 197Z',
    end: 'M114 437C147 467 189 484 234 492',
    folds: [[284, 392, 236, 392, 196, 432, 16], [284, 340, 240, 340, 206, 366, 12], [270, 250, 234, 290, 214, 330, 10]],
  },
  long: {
    outline: 'M292 197C238 212 206 250 186 304C148 430 112 600 90 752C114 768 148 778 182 778C214 650 252 510 285 398C274 330 276 262 292 197Z',
    end: 'M94 736C118 752 152 762 186 762',
    folds: [[284, 396, 230, 420, 196, 500, 18], [284, 340, 236, 350, 200, 400, 12], [252, 512, 200, 540, 160, 600, 14], [222, 620, 176, 630, 140, 676, 12], [210, 668, 168, 690, 124, 720, 10]],
  },
} as const satisfies Record<string, { outline: string; end: string; folds: readonly Fold[] }>;

const button = (x: number, y: number, color: string) =>
  group(
    '',
    `<circle cx="${x + 1}" cy="${y + 2}" r="8" fill="#17141c" fill-opacity=".25"/>`,
    `<circle cx="${x}" cy="${y}" r="7.4" fill="${color}" stroke="${edge(color, 0.5)}" stroke-width="1.4"/>`,
    `<circle cx="${x}" cy="${y}" r="1.8" fill="${edge(color, 0.7)}"/>`,
  );

function quilting(color: string, from: number, to: number, step: number): string {
  const rows = Array.from({ length: Math.ceil((to - from) / step) }, (_, row) => from + row * step);
  const dark = darken(color, 0.8);
  const wave = (y: number) => `M60 ${y}C260 ${y + 9} 380 ${y - 7} 500 ${y + 3}S760 ${y + 8} 940 ${y}`;
  return [
    softLine(rows.map((y) => wave(y + 6)).join(''), 34, dark, 0.3, 4),
    softLine(rows.map((y) => wave(y - step * 0.42)).join(''), 30, lighten(color, 0.8), 0.34, 4),
    seam(rows.map(wave).join(''), color, 2.4, 0.5),
  ].join('');
}

function front(pen: Pen, garment: UpperGarment, { main, second, accent }: Paint, top: number): string {
  const { hem } = garment;
  const metal = mix(second, '#a9a6a0', 0.7);
  switch (garment.front) {
    case 'buttons':
    case 'placket': {
      const bottom = garment.front === 'placket' ? top + 170 : hem + 12;
      const count = garment.front === 'placket' ? 3 : 6;
      const gap = (bottom - top - 50) / (count - (garment.front === 'placket' ? 0.4 : 0.6));
      return [
        cloth(pen, `M478 ${top}H522V${bottom}H478Z`, main, { round: 8 }),
        stitch(`M484 ${top}V${bottom}M516 ${top}V${bottom}`, main),
        ...Array.from({ length: count }, (_, index) => button(500, top + 26 + index * gap, accent)),
      ].join('');
    }
    case 'zip':
    case 'halfZip': {
      const bottom = garment.front === 'zip' ? hem + 13 : top + 190;
      return [
        softLine(`M500 ${top}V${bottom}`, 30, darken(main, 0.8), 0.34, 3),
        path(`M500 ${top}V${bottom}`, `stroke="${darken(main, 0.42)}" stroke-width="13"`),
        path(`M500 ${top}V${bottom}`, `stroke="${metal}" stroke-width="6" stroke-dasharray="3 2.4"`),
        path(`M495 ${top + 6}h10l3 40h-16z`, `fill="${lighten(metal, 0.35)}" stroke="${darken(metal, 0.4)}" stroke-width="1.4"`),
      ].join('');
    }
    default:
      return '';
  }
}

function pockets(pen: Pen, { pocket, hem }: UpperGarment, { main }: Paint): string {
  const low = hem - 60;
  switch (pocket) {
    case 'chest':
      return cloth(pen, 'M560 318H656V402L608 424L560 402Z', main, { round: 10 }) + stitch('M560 334H656', main);
    case 'twoChest': {
      const one = cloth(pen, 'M334 330H434V424L384 444L334 424Z', main, { round: 10 }) + cloth(pen, 'M328 316H440V350L384 366L328 350Z', main, { round: 8 });
      return one + mirrored(one);
    }
    case 'kangaroo':
      return (
        cloth(pen, `M386 ${low - 150}H614L676 ${low - 20}V${low + 14}H324V${low - 20}Z`, main, { round: 20, folds: [[400, low - 100, 450, low - 60, 470, low, 12]] }) +
        stitch(`M392 ${low - 140}L334 ${low - 16}M608 ${low - 140}L666 ${low - 16}`, main)
      );
    case 'patch': {
      const one = cloth(pen, `M312 ${hem - 250}H434V${hem - 100}Q372 ${hem - 84} 312 ${hem - 100}Z`, main, { round: 12 }) + stitch(`M312 ${hem - 230}H434`, main);
      return one + mirrored(one);
    }
    case 'flap': {
      const one = [
        cloth(pen, `M306 ${hem - 236}H440V${hem - 92}Q372 ${hem - 78} 306 ${hem - 92}Z`, main, { round: 12 }),
        cloth(pen, `M300 ${hem - 250}H446V${hem - 206}Q372 ${hem - 192} 300 ${hem - 206}Z`, main, { round: 10 }),
      ].join('');
      return one + mirrored(one);
    }
    case 'slant': {
      const line = `M352 ${hem - 230}L324 ${hem - 104}`;
      const one = softLine(line, 16, darken(main, 0.8), 0.4, 3) + path(line, `stroke="${edge(main, 0.45)}" stroke-width="6" stroke-linecap="round"`);
      return one + mirrored(one);
    }
    default:
      return '';
  }
}

/** What lies around the neck, drawn last; "behind" is drawn first. */
function neckOf(pen: Pen, { neck, front: closing }: UpperGarment, paint: Paint, isBack: boolean) {
  const { main, second } = paint;
  const inside = darken(main, 0.34);
  const hollow = cloth(pen, 'M410 150C440 132 560 132 590 150C576 220 424 220 410 150Z', inside, { round: 24 });
  const label = path('M484 150h32v16h-32z', `fill="${lighten(second, 0.7)}" fill-opacity=".9"`);
  if (isBack && neck !== 'hood') {
    const band = neck === 'crew' || neck === 'vee' ? 'M410 150C440 166 560 166 590 150L606 157C560 184 440 184 394 157Z' : 'M404 152C420 100 580 100 596 152C560 178 440 178 404 152Z';
    return { behind: '', over: cloth(pen, band, main, { round: 14 }), top: 176 };
  }
  switch (neck) {
    case 'crew':
      return { behind: hollow + label, over: cloth(pen, 'M410 150C430 216 570 216 590 150L610 158C592 246 408 246 390 158Z', main, { round: 14, print: texture.rib(main, [380, 140, 240, 110]) }) + stitch('M384 162C402 256 598 256 616 162', main), top: 222 };
    case 'vee':
      return { behind: cloth(pen, 'M410 150C440 132 560 132 590 150L500 290Z', inside, { round: 24 }) + label, over: cloth(pen, 'M410 150L500 284L590 150L611 158L500 318L389 158Z', main, { round: 12 }), top: 304 };
    case 'mock':
      return { behind: '', over: cloth(pen, 'M404 156C412 128 416 108 420 92C460 76 540 76 580 92C584 108 588 128 596 156C570 206 430 206 404 156Z', main, { round: 26, print: texture.rib(main, [400, 70, 200, 130]), folds: [[410, 150, 500, 176, 590, 150, 8]] }), top: 196 };
    case 'stand':
      return { behind: '', over: cloth(pen, 'M404 158C410 130 414 112 420 98C460 84 540 84 580 98C586 112 590 130 596 158C570 206 430 206 404 158Z', main, { round: 20 }) + cloth(pen, 'M420 98C460 84 540 84 580 98C552 116 448 116 420 98Z', inside, { round: 10 }), top: closing ? 112 : 196 };
    case 'collar':
      return { behind: cloth(pen, 'M412 150C420 112 580 112 588 150C570 206 430 206 412 150Z', inside, { round: 24 }) + label, over: cloth(pen, 'M412 132C420 170 460 196 500 206L452 268C420 246 392 206 384 168C390 150 400 138 412 132Z', main, { round: 12 }) + cloth(pen, 'M588 132C580 170 540 196 500 206L548 268C580 246 608 206 616 168C610 150 600 138 588 132Z', main, { round: 12 }) + stitch('M396 168C406 202 428 234 450 254M604 168C594 202 572 234 550 254', main), top: 208 };
    case 'camp':
      return { behind: cloth(pen, 'M410 150C440 128 560 128 590 150L500 300Z', inside, { round: 24 }) + label, over: cloth(pen, 'M412 138C430 196 470 250 500 292L462 300L430 262L396 276C376 238 372 196 384 164Z', main, { round: 12 }) + cloth(pen, 'M588 138C570 196 530 250 500 292L538 300L570 262L604 276C624 238 628 196 616 164Z', main, { round: 12 }), top: 290 };
    case 'lapel':
      return { behind: cloth(pen, 'M410 150C440 126 560 126 590 150L500 420Z', lighten(second, 0.3), { round: 30 }) + label, over: cloth(pen, 'M412 136C430 230 470 340 500 424L470 440C420 390 372 330 356 292L398 270L364 244C362 206 372 176 386 160Z', main, { round: 14 }) + cloth(pen, 'M588 136C570 230 530 340 500 424L530 440C580 390 628 330 644 292L602 270L636 244C638 206 628 176 614 160Z', main, { round: 14 }), top: 424 };
    case 'hood': {
      const hood = isBack
        ? cloth(pen, 'M386 176C360 120 380 44 500 36C620 44 640 120 614 176C600 232 560 264 500 268C440 264 400 232 386 176Z', main, { folds: [[500, 40, 508, 150, 500, 262, 10]], lights: [[440, 70, 412, 140, 440, 220, 20]] })
        : [
            cloth(pen, 'M388 184C360 120 384 42 500 34C616 42 640 120 612 184C590 226 410 226 388 184Z', main, { round: 40, lights: [[420, 66, 392, 110, 404, 170, 16]] }),
            cloth(pen, 'M418 176C408 116 434 76 500 72C566 76 592 116 582 176C570 212 530 244 500 258C470 244 430 212 418 176Z', inside, { round: 44 }),
          ].join('');
      const edges = isBack ? '' : cloth(pen, 'M388 180C404 232 450 262 500 282C550 262 596 232 612 180L584 168C574 208 534 238 500 252C466 238 426 208 416 168Z', main, { round: 12 });
      const cords = isBack || closing === 'zip' ? '' : [
        path('M458 250C454 300 466 340 458 392M542 250C548 296 534 330 542 376', `fill="none" stroke="#17141c" stroke-opacity=".25" stroke-width="9" stroke-linecap="round" transform="translate(3 4)"`),
        path('M458 250C454 300 466 340 458 392M542 250C548 296 534 330 542 376', `fill="none" stroke="${lighten(second, 0.35)}" stroke-width="7" stroke-linecap="round"`),
        path('M458 380v18M542 364v18', `stroke="${darken(second, 0.4)}" stroke-width="8" stroke-linecap="round"`),
      ].join('');
      return { behind: isBack ? '' : hood, over: isBack ? hood : edges + cords, top: 276 };
    }
  }
}

/** Everything worn above the waist, laid flat. */
export function upperGarment(pen: Pen, garment: UpperGarment, paint: Paint, print: Print, isBack = false): string {
  const { main, second } = paint;
  const { hem, flare = 12, quilted, rib } = garment;
  const neck = neckOf(pen, garment, paint, isBack);
  const isMark = print === 'mark' || print === 'sun' || print === 'arch' || print === 'peaks';
  const woven = garment.cloth ? texture[garment.cloth](main, [60, 130, 880, hem - 80]) : '';
  const pattern = isMark ? '' : prints[print](paint);
  const chest = isMark && isBack === (print !== 'mark' && garment.neck === 'hood') ? prints[print](paint) : '';
  const dip = isBack ? 168 : garment.neck === 'vee' || garment.neck === 'camp' ? 300 : 214;
  const body = cloth(pen, bodyOf(hem, flare, dip), main, {
    print: pattern + woven + (quilted ? quilting(main, 250, hem, 78) : '') + chest,
    folds: quilted ? [] : [
      [290, 402, 352, 440, 376, 560, 22], [286, 440, 330, 520, 332, 640, 14], [708, 404, 650, 440, 620, 540, 22],
      [712, 470, 664, 560, 668, 690, 14], [402, hem + 6, 420, hem - 110, 388, hem - 210, 18], [612, hem + 6, 590, hem - 90, 616, hem - 200, 18],
    ],
    lights: quilted ? [] : [[450, 320, 426, 520, 462, hem - 60, 40], [566, 420, 548, 600, 570, hem - 40, 26]],
  });
  const side = 284 - flare;
  const band = rib
    ? cloth(pen, `M${side + 2} ${hem - 6}C420 ${hem + 12} 580 ${hem + 12} ${998 - side} ${hem - 6}L${986 - side} ${hem + 40}C580 ${hem + 58} 420 ${hem + 58} ${side + 14} ${hem + 40}Z`, main, { round: 16, print: texture.rib(main, [side, hem - 10, 1000 - side * 2, 80]) })
    : stitch(`M${side + 2} ${hem - 18}C420 ${hem} 580 ${hem} ${998 - side} ${hem - 18}`, main);

  let sleeves = '';
  if (garment.sleeve !== 'none') {
    const { outline, end, folds } = SLEEVES[garment.sleeve];
    const sleeve = [
      cloth(pen, outline, print === 'block' ? second : main, {
        print: pattern + woven + (quilted ? quilting(main, 270, 780, 74) : ''),
        folds: quilted ? [] : folds,
        lights: [[230, 250, 170, 340, garment.sleeve === 'long' ? 124 : 140, garment.sleeve === 'long' ? 640 : 420, 22]],
      }),
      seam('M292 197C276 262 274 330 285 398', main, 2.6),
      rib && garment.sleeve === 'long'
        ? cloth(pen, 'M92 746C116 762 150 772 184 772L174 824C146 828 110 820 88 806Z', main, { round: 12, print: texture.rib(main, [80, 740, 110, 90]) })
        : stitch(end, main),
    ].join('');
    sleeves = sleeve + mirrored(sleeve);
  } else {
    const hole = seam('M292 197C276 262 274 330 284 392', main, 9, 0.16);
    sleeves = hole + mirrored(hole);
  }
  const details = isBack ? '' : front(pen, garment, paint, neck.top) + pockets(pen, garment, paint);
  return neck.behind + body + details + band + sleeves + neck.over;
}
