import { IMAGE_CDN_HOST } from '@config/local';
import { viewsOf } from '@services/pictures/productPicture';
import type { Product } from './catalogue';
import type { Collection } from './collections';
import type { ColorName } from './data/colors.data';
import { thingsOf } from './goods';

/** A picture with its path on the image host, which draws the picture that the path describes. */
export type Picture = { path: string; width: number; height: number; alt: string };

export const addressOf = ({ path }: Pick<Picture, 'path'>) => `https://${IMAGE_CDN_HOST}${path}`;

export const productPictures = (product: Product): Picture[] =>
  viewsOf(thingsOf(product)).map((view) => ({
    path: `/products/${product.handle}/${view}.jpg`,
    width: 1600,
    height: 1600,
    alt: `${product.style} in ${product.color}`,
  }));

/** The address of a product's first picture. */
export const pictureOf = (product: Product): string | undefined => productPictures(product).map(addressOf)[0];

/** The handle of the only product that has a film. */
const FILMED = 'wadden-runner-pine';

export const filmOf = ({ handle }: Product): Picture | undefined =>
  handle === FILMED
    ? { path: '/files/wadden-runner.mp4', width: 720, height: 720, alt: 'Wadden Runner' }
    : undefined;

/** The pictures of a collection for menus and carousels, numbered from 1. */
export const collectionPicture = ({ handle, title }: Collection, number: number): Picture => ({
  path: `/collections/${handle}/${number}.jpg`,
  width: 1400,
  height: 1400,
  alt: title[0],
});

/** The picture with which a collection is shown at the top of another one. */
export const toutPicture = ({ handle, title }: Collection): Picture => ({
  path: `/touts/${handle}.jpg`,
  width: 1000,
  height: 1400,
  alt: title[0],
});

export const slidePicture = (number: number): Picture => ({
  path: `/slides/${number}.jpg`,
  width: 1170,
  height: 2532,
  alt: '',
});

export const cardPicture = (name: string): Picture => ({
  path: `/cards/${name}.jpg`,
  width: 1200,
  height: 738,
  alt: name,
});

export const stampPicture = (name: 'filled' | 'empty'): Picture => ({
  path: `/stamps/${name}.png`,
  width: 240,
  height: 240,
  alt: name,
});

/** A sample of a colour, for choosing between a style's colours. */
export const swatchPicture = (color: ColorName): Picture => ({
  path: `/swatches/${color.toLowerCase().replace(' ', '-')}.png`,
  width: 120,
  height: 120,
  alt: color,
});

export const dessertSign: Picture = { path: '/signs/nibbet.png', width: 512, height: 169, alt: 'Nibbet' };
