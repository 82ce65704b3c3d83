import { isChestMotif, type Print } from '../draw/print';
import { group, line, mirrored, path, shadedShape, softLine, stitch } from '../draw/shadedShape';
import { darken, edgeColor, lighten, mix } from '../draw/tone';
import { chooseVariant, type Paint } from './paint';
import type { UpperGarment } from './upperGarment';

const button = (x: number, y: number, color: string) =>
  group(
    '',
    `<circle cx="${x + 1}" cy="${y + 2}" r="8" fill="#17141c" fill-opacity=".25"/>`,
    `<circle cx="${x}" cy="${y}" r="7.4" fill="${color}" stroke="${edgeColor(color, 0.5)}" stroke-width="1.4"/>`,
    `<circle cx="${x}" cy="${y}" r="1.8" fill="${edgeColor(color, 0.7)}"/>`,
  );

/** Draws buttons or a zip down the front of a garment, from below its neck. */
export function fastening(garment: UpperGarment, { main, second, accent }: Paint, top: number): string {
  const { hemY } = garment;
  const metal = mix(second, '#a9a6a0', 0.7);
  switch (garment.front) {
    case 'buttons':
    case 'placket': {
      const bottom = garment.front === 'placket' ? top + 170 : hemY + 12;
      const count = garment.front === 'placket' ? 3 : 6;
      const gap = (bottom - top - 50) / (count - (garment.front === 'placket' ? 0.4 : 0.6));
      return [
        shadedShape(`M478 ${top}H522V${bottom}H478Z`, main, 8),
        stitch(`M484 ${top}V${bottom}M516 ${top}V${bottom}`, main),
        ...Array.from({ length: count }, (_, index) => button(500, top + 26 + index * gap, accent)),
      ].join('');
    }
    case 'zip':
    case 'halfZip': {
      const bottom = garment.front === 'zip' ? hemY + 13 : top + 190;
      return [
        softLine(`M500 ${top}V${bottom}`, 30, darken(main, 0.8), 0.34, 3),
        line(`M500 ${top}V${bottom}`, darken(main, 0.42), 13),
        line(`M500 ${top}V${bottom}`, metal, 6, 'stroke-dasharray="3 2.4"'),
        path(
          `M495 ${top + 6}h10l3 40h-16z`,
          `fill="${lighten(metal, 0.35)}" stroke="${darken(metal, 0.4)}" stroke-width="1.4"`,
        ),
      ].join('');
    }
    default:
      return '';
  }
}

export function pockets({ pocket, hemY }: UpperGarment, { main }: Paint): string {
  const low = hemY - 60;
  const pair = (...left: string[]) => left.join('') + mirrored(...left);
  switch (pocket) {
    case 'chest':
      return shadedShape('M560 318H656V402L608 424L560 402Z', main, 10) + stitch('M560 334H656', main);
    case 'twoChest':
      return pair(
        shadedShape('M334 330H434V424L384 444L334 424Z', main, 10),
        shadedShape('M328 316H440V350L384 366L328 350Z', main, 8),
      );
    case 'kangaroo':
      return (
        shadedShape(`M386 ${low - 150}H614L676 ${low - 20}V${low + 14}H324V${low - 20}Z`, main, 20, {
          folds: [[400, low - 100, 450, low - 60, 470, low, 12]],
        }) + stitch(`M392 ${low - 140}L334 ${low - 16}M608 ${low - 140}L666 ${low - 16}`, main)
      );
    case 'patch':
      return pair(
        shadedShape(`M312 ${hemY - 250}H434V${hemY - 100}Q372 ${hemY - 84} 312 ${hemY - 100}Z`, main, 12),
        stitch(`M312 ${hemY - 230}H434`, main),
      );
    case 'flap':
      return pair(
        shadedShape(`M306 ${hemY - 236}H440V${hemY - 92}Q372 ${hemY - 78} 306 ${hemY - 92}Z`, main, 12),
        shadedShape(`M300 ${hemY - 250}H446V${hemY - 206}Q372 ${hemY - 192} 300 ${hemY - 206}Z`, main, 10),
      );
    case 'slant': {
      const slit = `M352 ${hemY - 230}L324 ${hemY - 104}`;
      return pair(
        softLine(slit, 16, darken(main, 0.8), 0.4, 3),
        line(slit, edgeColor(main, 0.45), 6, 'stroke-linecap="round"'),
      );
    }
    default:
      return '';
  }
}

/** The brand's label, on styles that show one. A coat has a bright breast pocket instead. */
export function label({ neck, hemY, flare = 12 }: UpperGarment, paint: Paint, print: Print): string {
  const chest = isChestMotif(print) ? `M610 ${hemY - 78}h58v40h-58z` : 'M344 300h58v40h-58z';
  const outline =
    neck === 'lapel'
      ? chooseVariant(paint, '', 'M612 380h70v18h-70z', 'M618 384h58v-32l-15 14l-14 -20l-14 20l-15 -14z')
      : chooseVariant(paint, '', chest, `M${346 - flare} ${hemY - 78}h58v40h-58z`);
  return outline && shadedShape(outline, paint.accent, 8);
}
