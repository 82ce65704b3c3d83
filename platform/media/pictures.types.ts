/** The sets of pictures that are too large for the app's first bundle. */
export type PictureSet = 'app-icons' | 'brands';
