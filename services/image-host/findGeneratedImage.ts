import { type Collection, findCollection } from '@services/seed/collections';
import { colors } from '@services/seed/data/colors.data';
import { cards } from '@services/seed/data/loyalty.data';
import { getHash } from '@services/seed/hash';
import { findProduct, getAppearances } from '@services/seed/products';
import { CARD_RATIO, drawCard } from './cards';
import type { Pen } from './draw/pen';
import { drawEditorial, drawFullScreen, drawTout, EDITORIAL_VARIANTS } from './editorial';
import { drawDessertSign, drawStamp, drawSwatch } from './emblems';
import { findPlace } from './places/places';
import type { ProductAppearance } from './productAppearance';
import { drawProduct, getViews } from './productViews';

/** The image at a URL: its drawing, its height divided by its width, and its maximum width. */
export type DrawnImage = { draw(pen: Pen): Promise<string>; ratio: number; width: number };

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
    return view && { draw: (pen) => drawProduct(pen, appearances, view, 1000 * ratio), ratio, width: 1600 };
  },
  collections(handle, number, ratio = 1) {
    const collection = findCollection(handle);
    if (!collection?.products.length || !/^[1-9]$/.test(number)) return undefined;
    const appearances = assortment(collection, (Number(number) - 1) * 5);
    const seed = (getHash(handle) + Number(number) * 11) % EDITORIAL_VARIANTS;
    return { draw: (pen) => drawEditorial(pen, appearances, seed, 1000 * ratio), ratio, width: 1400 };
  },
  places(name) {
    const draw = findPlace(name);
    return draw && { draw, ratio: 1, width: 1400 };
  },
  touts(handle) {
    const collection = findCollection(handle);
    if (!collection) return undefined;
    const ratio = 1.4;
    return {
      draw: (pen) => drawTout(pen, assortment(collection, 2), getHash(handle), 1000 * ratio),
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
      draw: (pen) => drawFullScreen(pen, appearances, Number(background) % EDITORIAL_VARIANTS, 1000 * ratio),
      ratio,
      width: 1170,
    };
  },
  slides(number) {
    const collection = findCollection(slides[Number(number) - 1] ?? '');
    if (!collection) return undefined;
    const ratio = 2532 / 1170;
    return {
      draw: (pen) => drawEditorial(pen, assortment(collection, 3), Number(number) * 11 + 1, 1000 * ratio),
      ratio,
      width: 1170,
    };
  },
  cards(name) {
    const card = cards.find(({ handle }) => name === handle || name.startsWith(`${handle}-`));
    return (
      card && {
        draw: async (pen) => drawCard(pen, card, name.endsWith('-family')),
        ratio: CARD_RATIO,
        width: 1200,
      }
    );
  },
  signs: (name) =>
    name === 'nibbet' ? { draw: async () => drawDessertSign(), ratio: 0.33, width: 512 } : undefined,
  stamps: (name) =>
    name === 'filled' || name === 'empty'
      ? { draw: async () => drawStamp(name === 'filled'), ratio: 1, width: 240 }
      : undefined,
  swatches(name) {
    const entry = Object.entries(colors).find(([color]) => color.toLowerCase().replace(' ', '-') === name);
    return entry && { draw: async (pen) => drawSwatch(pen, entry[1][0]), ratio: 1, width: 120 };
  },
};

/** The width and the height of a frame at the end of a path, such as "-80x100". */
const FRAME = /-(\d+)x(\d+)$/;

/**
 * Finds the image for a path: "/<folder>/<name>" or "/<folder>/<name>/<variant>", either with the frame for which it is
 * drawn.
 */
export function findGeneratedImage(path: string): DrawnImage | undefined {
  const [, width, height] = FRAME.exec(path) ?? [];
  const [, folder = '', name = '', variant = ''] = path.replace(FRAME, '').split('/');
  const frame = width && Number(height) / Number(width);
  return Object.hasOwn(finders, folder) ? finders[folder]?.(name, variant, frame || undefined) : undefined;
}
