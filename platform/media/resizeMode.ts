/** How an image or a video fills its view. "center" may shrink it, but not enlarge it. */
export type ResizeMode = 'center' | 'contain' | 'cover' | 'stretch';

/** The values of CSS's `object-fit`, which Android's image and video packages use, too. */
export const objectFits = {
  center: 'scale-down',
  contain: 'contain',
  cover: 'cover',
  stretch: 'fill',
} as const;
