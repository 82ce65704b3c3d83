import { IMAGE_CDN_HOST } from '@config/local';
import { getViews } from '@services/image-host/productViews';
import type { Product } from './catalog';
import type { Collection } from './collections';
import type { ColorName } from './data/colors.data';
import { getAppearances } from './products';

/** An image on the image host, which generates it from its path. */
export type SeedImage = { path: string; width: number; height: number; alt: string };

export const getUrl = ({ path }: Pick<SeedImage, 'path'>) => `https://${IMAGE_CDN_HOST}${path}`;

export const productImages = (product: Product): SeedImage[] =>
  getViews(getAppearances(product)).map((view) => ({
    path: `/products/${product.handle}/${view}.jpg`,
    width: 1600,
    height: 1600,
    alt: `${product.style} in ${product.color}`,
  }));

/** Returns the URL of a product's first image. */
export const getImage = (product: Product): string | undefined => productImages(product).map(getUrl)[0];

/** The handle of the only product that has a video. */
const PRODUCT_WITH_VIDEO = 'wadden-runner-pine';

export const getVideo = ({ handle }: Product): SeedImage | undefined =>
  handle === PRODUCT_WITH_VIDEO
    ? { path: '/files/wadden-runner.mp4', width: 720, height: 720, alt: 'Wadden Runner' }
    : undefined;

/** The images of a collection for menus and carousels, numbered from 1. */
export const collectionImage = ({ handle, title }: Collection, number: number): SeedImage => ({
  path: `/collections/${handle}/${number}.jpg`,
  width: 1400,
  height: 1400,
  alt: title[0],
});

/** The image with which a collection is shown at the top of another one. */
export const toutImage = ({ handle, title }: Collection): SeedImage => ({
  path: `/touts/${handle}.jpg`,
  width: 1000,
  height: 1400,
  alt: title[0],
});

export const slideImage = (number: number): SeedImage => ({
  path: `/slides/${number}.jpg`,
  width: 1170,
  height: 2532,
  alt: '',
});

export const cardImage = (name: string): SeedImage => ({
  path: `/cards/${name}.jpg`,
  width: 1200,
  height: 738,
  alt: name,
});

export const stampImage = (name: 'filled' | 'empty'): SeedImage => ({
  path: `/stamps/${name}.png`,
  width: 240,
  height: 240,
  alt: name,
});

/** A sample of a color, for choosing between a style's colors. */
export const swatchImage = (color: ColorName): SeedImage => ({
  path: `/swatches/${color.toLowerCase().replace(' ', '-')}.png`,
  width: 120,
  height: 120,
  alt: color,
});

export const dessertSign: SeedImage = { path: '/signs/nibbet.png', width: 512, height: 169, alt: 'Nibbet' };
