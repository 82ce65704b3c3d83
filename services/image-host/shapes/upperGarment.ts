import { isChestMotif, type Print, prints } from '../draw/print';
import { type Fold, mirrored, seam, shadedShape, softLine, stitch } from '../draw/shadedShape';
import { type Texture, texture } from '../draw/texture';
import { darken, lighten } from '../draw/tone';
import { fastening, label, pockets } from './garmentDetails';
import { getNeck } from './necks';
import { getTrimColor, type Paint } from './paint';

export type UpperGarment = {
  sleeve: 'none' | 'short' | 'long';
  neck: 'crew' | 'vee' | 'mock' | 'collar' | 'camp' | 'hood' | 'stand' | 'lapel';
  front?: 'buttons' | 'placket' | 'zip' | 'halfZip';
  pocket?: 'chest' | 'kangaroo' | 'patch' | 'slant' | 'flap' | 'twoChest';
  /** Whether the cuffs and the hem are ribbed. */
  rib?: boolean;
  hemY: number;
  flare?: number;
  quilted?: boolean;
  cloth?: Texture;
};

const getBodyPath = (hemY: number, flare: number, dip: number) => {
  const side = 284 - flare;
  return `M410 150C384 168 330 184 290 198C276 260 274 330 284 392C283 ${(392 + hemY) / 2} ${side + 4} ${hemY - 120} ${side} ${hemY}C420 ${hemY + 18} 580 ${hemY + 18} ${1000 - side} ${hemY}C${996 - side} ${hemY - 120} 717 ${(392 + hemY) / 2} 716 392C726 330 724 260 710 198C670 184 616 168 590 150C572 ${dip} 428 ${dip} 410 150Z`;
};

const SLEEVES = {
  short: {
    outline:
      'M292 197C238 212 208 248 186 290C154 346 126 404 106 452C140 482 182 500 228 508C246 470 266 432 285 398C274 330 276 262 292 197Z',
    end: 'M114 437C147 467 189 484 234 492',
    folds: [
      [284, 392, 236, 392, 196, 432, 16],
      [284, 340, 240, 340, 206, 366, 12],
      [270, 250, 234, 290, 214, 330, 10],
    ],
  },
  long: {
    outline:
      'M292 197C238 212 206 250 186 304C148 430 112 600 90 752C114 768 148 778 182 778C214 650 252 510 285 398C274 330 276 262 292 197Z',
    end: 'M94 736C118 752 152 762 186 762',
    folds: [
      [284, 396, 230, 420, 196, 500, 18],
      [284, 340, 236, 350, 200, 400, 12],
      [252, 512, 200, 540, 160, 600, 14],
      [222, 620, 176, 630, 140, 676, 12],
      [210, 668, 168, 690, 124, 720, 10],
    ],
  },
} as const satisfies Record<string, { outline: string; end: string; folds: readonly Fold[] }>;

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

/** Draws a piece of clothing for the upper body, laid flat. */
export const upperGarment =
  (garment: UpperGarment) =>
  (paint: Paint, print: Print, isBack = false) => {
    const { main, second, accent } = paint;
    const { hemY, flare = 12, quilted, rib } = garment;
    // The color of neck, pockets and cuffs. On a coat, a bright one would be too strong.
    const trim = getTrimColor(garment.neck === 'lapel' ? { ...paint, accent: darken(accent, 0.6) } : paint);
    const trimmed = { ...paint, main: trim };
    const neck = getNeck(garment, trimmed, isBack);
    const woven = garment.cloth ? texture[garment.cloth](main, [60, 130, 880, hemY - 80]) : '';
    const pattern = isChestMotif(print) ? '' : prints[print](paint);
    const chest =
      isChestMotif(print) && isBack === (print !== 'mark' && garment.neck === 'hood')
        ? prints[print](paint)
        : '';
    const dip = isBack ? 168 : garment.neck === 'vee' || garment.neck === 'camp' ? 300 : 214;
    const body = shadedShape(getBodyPath(hemY, flare, dip), main, 60, {
      print: pattern + woven + (quilted ? quilting(main, 250, hemY, 78) : '') + chest,
      folds: quilted
        ? []
        : [
            [290, 402, 352, 440, 376, 560, 22],
            [286, 440, 330, 520, 332, 640, 14],
            [708, 404, 650, 440, 620, 540, 22],
            [712, 470, 664, 560, 668, 690, 14],
            [402, hemY + 6, 420, hemY - 110, 388, hemY - 210, 18],
            [612, hemY + 6, 590, hemY - 90, 616, hemY - 200, 18],
          ],
      highlights: quilted
        ? []
        : [
            [450, 320, 426, 520, 462, hemY - 60, 40],
            [566, 420, 548, 600, 570, hemY - 40, 26],
          ],
    });
    const side = 284 - flare;
    const band = rib
      ? shadedShape(
          `M${side + 2} ${hemY - 6}C420 ${hemY + 12} 580 ${hemY + 12} ${998 - side} ${hemY - 6}L${986 - side} ${hemY + 40}C580 ${hemY + 58} 420 ${hemY + 58} ${side + 14} ${hemY + 40}Z`,
          trim,
          16,
          { print: texture.rib(trim, [side, hemY - 10, 1000 - side * 2, 80]) },
        )
      : stitch(`M${side + 2} ${hemY - 18}C420 ${hemY} 580 ${hemY} ${998 - side} ${hemY - 18}`, main);

    let sleeves = '';
    if (garment.sleeve !== 'none') {
      const { outline, end, folds } = SLEEVES[garment.sleeve];
      const sleeve = [
        shadedShape(outline, print === 'block' ? second : main, 60, {
          print: pattern + woven + (quilted ? quilting(main, 270, 780, 74) : ''),
          folds: quilted ? [] : folds,
          highlights: [
            [
              230,
              250,
              170,
              340,
              garment.sleeve === 'long' ? 124 : 140,
              garment.sleeve === 'long' ? 640 : 420,
              22,
            ],
          ],
        }),
        seam('M292 197C276 262 274 330 285 398', main, 2.6),
        rib && garment.sleeve === 'long'
          ? shadedShape('M92 746C116 762 150 772 184 772L174 824C146 828 110 820 88 806Z', trim, 12, {
              print: texture.rib(trim, [80, 740, 110, 90]),
            })
          : stitch(end, main),
      ].join('');
      sleeves = sleeve + mirrored(sleeve);
    } else {
      const hole = seam('M292 197C276 262 274 330 284 392', main, 9, 0.16);
      sleeves = hole + mirrored(hole);
    }
    const details = isBack
      ? ''
      : fastening(garment, paint, neck.top) +
        pockets(garment, garment.pocket === 'flap' ? paint : trimmed) +
        label(garment, paint, print);
    return neck.behind + body + details + band + sleeves + neck.over;
  };
