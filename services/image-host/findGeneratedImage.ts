import { existsSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { type Collection, findCollection } from '@services/seed/collections';
import { colors } from '@services/seed/data/colors.data';
import { getHash } from '@services/seed/hash';
import { findProduct, getAppearances } from '@services/seed/products';
import { gradientPath } from './draw/shadedShape';
import { darken, lighten, mix } from './draw/tone';
import { drawEditorial, drawFullScreen, drawTout, EDITORIAL_VARIANTS } from './editorial';
import type { ProductAppearance } from './productAppearance';
import { drawProduct, getViews } from './productViews';

/** The image at a URL: its drawing, its height divided by its width, and its maximum width. */
export type DrawnImage = { draw(): string | Promise<string>; ratio: number; width: number };

/** Selects four products of a collection that differ from one another: first by their shapes, then by their colors. */
function assortment({ products }: Collection, from: number): ProductAppearance[] {
  const rotated = [...products.slice(from), ...products.slice(0, from)];
  const shapes = new Set<string>();
  const colors = new Set<string>();
  const isNew = (usedKeys: Set<string>, key: string) => !usedKeys.has(key) && usedKeys.add(key);
  const distinctShapes = rotated.filter(({ shape }) => isNew(shapes, shape));
  const distinctColors = rotated.filter(
    (product) => !distinctShapes.includes(product) && isNew(colors, `${product.shape}/${product.color}`),
  );
  return [...distinctShapes, ...distinctColors]
    .slice(0, 4)
    .flatMap((product) => getAppearances(product).slice(0, 1));
}

const slides = ['featured-footwear', 'earth-tones', 'the-linen-edit', 'gifts'];

/** Finds an image. If a frame is given, as its height divided by its width, most images are drawn to fill it. */
type SubjectFinder = (name: string, variant: string, frame?: number) => DrawnImage | undefined;

const finders: Readonly<Record<string, SubjectFinder>> = {
  products(handle, name, ratio = 1) {
    const product = findProduct(handle);
    const appearances = product ? getAppearances(product) : [];
    const view = getViews(appearances).find((candidate) => candidate === name);
    return view && { draw: () => drawProduct(appearances, view, 1000 * ratio), ratio, width: 1600 };
  },
  collections(handle, number, ratio = 1) {
    const collection = findCollection(handle);
    if (!collection?.products.length || !/^[1-9]$/.test(number)) return undefined;
    const appearances = assortment(collection, (Number(number) - 1) * 5);
    const seed = (getHash(handle) + Number(number) * 11) % EDITORIAL_VARIANTS;
    return { draw: () => drawEditorial(appearances, seed, 1000 * ratio), ratio, width: 1400 };
  },
  touts(handle) {
    const collection = findCollection(handle);
    if (!collection) return undefined;
    const ratio = 1.4;
    return {
      draw: () => drawTout(assortment(collection, 2), getHash(handle), 1000 * ratio),
      ratio,
      width: 1000,
    };
  },
  /** The image of a collection or an outfit on a full screen. `background` is the number of its background. */
  screens(handle, background, ratio = 2532 / 1170) {
    const collection = findCollection(handle);
    const product = findProduct(handle);
    const appearances = collection ? assortment(collection, 0) : product && getAppearances(product);
    if (!appearances?.length || !/^\d+$/.test(background)) return undefined;
    return {
      draw: () => drawFullScreen(appearances, Number(background) % EDITORIAL_VARIANTS, 1000 * ratio),
      ratio,
      width: 1170,
    };
  },
  slides(number) {
    const collection = findCollection(slides[Number(number) - 1] ?? '');
    if (!collection) return undefined;
    const ratio = 2532 / 1170;
    return {
      draw: () => drawEditorial(assortment(collection, 3), Number(number) * 11 + 1, 1000 * ratio),
      ratio,
      width: 1170,
    };
  },
  swatches(name) {
    const [, [color] = []] =
      Object.entries(colors).find(([key]) => key.toLowerCase().replace(' ', '-') === name) ?? [];
    if (!color) return undefined;
    const corner = mix(color, darken(color, 0.2), 0.6);
    return {
      draw: () => gradientPath('M0 0H1000V1000H0Z', [0, 0, 1, 1], [0, lighten(color, 0.12)], [1, corner]),
      ratio: 1,
      width: 120,
    };
  },
};

/** Finds an image that has a file: "/places/quay" is `svg/places/quay.svg`. */
function findStoredImage(name: string): DrawnImage | undefined {
  const file = path.join(__dirname, 'svg', `${name}.svg`);
  if (!existsSync(file)) return undefined;
  const svg = readFileSync(file, 'utf8');
  const [width = 0, height = 0] = /width="(\d+)" height="(\d+)"/.exec(svg)?.slice(1).map(Number) ?? [];
  return { draw: () => `<g transform="scale(${1000 / width})">${svg}</g>`, ratio: height / width, width };
}

/** The width and the height of a frame at the end of a path, such as "-80x100". */
const FRAME = /-(\d+)x(\d+)$/;

/**
 * Finds the image for a path: "/<folder>/<name>" or "/<folder>/<name>/<variant>", either with the frame for which it is
 * drawn.
 */
export function findGeneratedImage(imagePath: string): DrawnImage | undefined {
  const [, width, height] = FRAME.exec(imagePath) ?? [];
  const subject = imagePath.replace(FRAME, '');
  const [, folder = '', name = '', variant = ''] = subject.split('/');
  const frame = width && Number(height) / Number(width);
  return Object.hasOwn(finders, folder)
    ? finders[folder]?.(name, variant, frame || undefined)
    : findStoredImage(subject);
}
