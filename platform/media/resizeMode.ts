/** How a picture or a film fills its view. With "center" it may become smaller, but not larger. */
export type ResizeMode = 'center' | 'contain' | 'cover' | 'stretch';

/** The words for it in CSS, which Android's packages for pictures and films have taken over. */
export const fits = { center: 'scale-down', contain: 'contain', cover: 'cover', stretch: 'fill' } as const;
