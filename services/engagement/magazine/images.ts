import { IMAGE_CDN_HOST } from '@config/local';

const toImage = (path: string) => ({ uri: `https://${IMAGE_CDN_HOST}${path}` });

/** An image that is rendered for a frame with this aspect ratio, so that nothing is cut off. */
export const fitted = ({ uri }: { uri: string }, ratio: number) => ({
  uri: uri.replace('.jpg', `-${Math.round(ratio * 100)}x100.jpg`),
});

/** The URL of an image of a collection or an outfit, as tall as a screen. `background` is a number from 0 to 39. */
export const screen = (handle: string, background: number) =>
  toImage(`/screens/${handle}/${background}.jpg`).uri;

/** A square image with products of a collection, numbered from 1 to 9. */
export const scene = (collection: string, number: number) =>
  toImage(`/collections/${collection}/${number}.jpg`);

/** The image of a moment's place. */
export const place = (name: string) => toImage(`/places/${name}.jpg`);

export const product = (handle: string, view: 'front' | 'back' | 'detail' | 'scene' | 'outfit' = 'scene') =>
  toImage(`/products/${handle}/${view}.jpg`);

export const swatch = (color: string) => toImage(`/swatches/${color}.png`);

export const card = (name: string) => toImage(`/cards/${name}.jpg`);

export const video = (name: string) => toImage(`/files/${name}.mp4`).uri;

/** An image whose own name ends in a size, like those of some cameras. */
export const harborImage = toImage('/files/DSC_0019_800x800.jpg');

/** A transparent image under text. The app recognizes its name and never enlarges it. */
export const transparentImage = toImage('/files/Transparent Gradient.png');
