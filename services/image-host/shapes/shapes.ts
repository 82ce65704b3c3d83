import type { Print } from '../draw/print';
import * as bags from './bags';
import * as dresses from './dresses';
import * as headwear from './headwear';
import * as home from './home';
import { lowerGarments } from './lowerGarment';
import type { Paint } from './paint';
import * as shoes from './shoes';
import * as smallProducts from './smallProducts';
import * as sneakers from './sneakers';
import { upperGarments } from './upperGarments';

/** Draws one product on a canvas of 1000 by 1000. */
type Shape = (paint: Paint, print: Print, isBack?: boolean) => string;

export const shapes = {
  ...upperGarments,
  ...lowerGarments,
  ...bags,
  ...dresses,
  ...headwear,
  ...home,
  ...shoes,
  ...smallProducts,
  ...sneakers,
} as const satisfies Record<string, Shape>;

export type ShapeName = keyof typeof shapes;
