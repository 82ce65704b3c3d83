/** How an image or a video fills its view. With "center" it may become smaller, but not larger. */
export type ResizeMode = 'center' | 'contain' | 'cover' | 'stretch';

/** Its CSS values, which Android's image and video packages use, too. */
export const fits = { center: 'scale-down', contain: 'contain', cover: 'cover', stretch: 'fill' } as const;
