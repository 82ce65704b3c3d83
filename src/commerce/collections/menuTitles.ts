/** Menu titles that decide how a menu item is shown. */
export const collectionTitles = {
  /** Opens the list of brands. So does `brands` if it has no subitems. */
  allBrands: 'All Brands',
  brands: 'Brands',
  /** Shows the subitems as a row or a grid of collections. */
  carousel: 'Carousel',
  grid: 'Grid',
  /** Hidden items. */
  blog: 'Blog',
  explore: 'Explore',
  images: 'Images',
} as const;

/** Prefix in the title of a menu item that shows a collection with its image. */
export const FEATURED_COLLECTION_TOKEN = 'Featured |';
