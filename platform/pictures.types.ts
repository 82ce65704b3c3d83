/** Sets of pictures that are too large to be listed in the first thing the app loads. */
export type PictureSet = 'app-icons' | 'brands';
