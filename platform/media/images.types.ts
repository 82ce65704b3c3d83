/** The folders with images that are too large for the app's first bundle. */
export type ImageFolder = 'app-icons' | 'brands';
