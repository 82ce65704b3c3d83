import type { Print } from '../draw/print';
import { backpack, crossbody, giftBag, tote } from './bags';
import { knitDress, skirt, slipDress } from './dresses';
import { beanie, bucketHat, cap } from './headwear';
import { blanket, book, bottle, candle, cushion, mug, vase } from './home';
import { lowerGarment, lowerGarments } from './lowerGarment';
import type { Paint } from './paint';
import { boot, clog, loafer, slide } from './shoes';
import { belt, bodysuit, scarf, socks, sunglasses, wallet } from './smallProducts';
import { court, highTop, runner } from './sneakers';
import { upperGarment } from './upperGarment';
import { upperGarments } from './upperGarments';

/** Draws one product on a canvas of 1000 by 1000. */
type Shape = (paint: Paint, print: Print, isBack?: boolean) => string;

const keysOf = <T extends object>(table: T) => Object.keys(table) as (keyof T)[];

const garments = {
  ...(Object.fromEntries(
    keysOf(upperGarments).map((name): [string, Shape] => [
      name,
      (paint, print, isBack) => upperGarment(upperGarments[name], paint, print, isBack),
    ]),
  ) as Record<keyof typeof upperGarments, Shape>),
  ...(Object.fromEntries(
    keysOf(lowerGarments).map((name): [string, Shape] => [
      name,
      (paint, print, isBack) => lowerGarment(lowerGarments[name], paint, print, isBack),
    ]),
  ) as Record<keyof typeof lowerGarments, Shape>),
};

export const shapes = {
  ...garments,
  slipDress,
  knitDress,
  skirt,
  bodysuit,
  runner,
  court,
  highTop,
  boot,
  clog,
  loafer,
  slide,
  cap,
  beanie,
  bucketHat,
  tote,
  backpack,
  crossbody,
  giftBag,
  socks,
  scarf,
  belt,
  sunglasses,
  wallet,
  mug,
  candle,
  cushion,
  vase,
  bottle,
  book,
  blanket,
} as const satisfies Record<string, Shape>;

export type ShapeName = keyof typeof shapes;
