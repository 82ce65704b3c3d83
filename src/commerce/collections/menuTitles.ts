/** Titles by which the shop's menus say how an entry is to be shown. */
export const collectionTitles = {
  /** Leads to the list of brands, as does `brands` when there is nothing below it. */
  allBrands: 'All Brands',
  brands: 'Brands',
  /** What is below is shown as a row, or a grid, of collections. */
  carousel: 'Carousel',
  grid: 'Grid',
  /** Not shown. */
  blog: 'Blog',
  explore: 'Explore',
  images: 'Images',
} as const;

/** Stands in the title of an entry that shows a collection with its picture; the words after it are the new title. */
export const FEATURED_COLLECTION_TOKEN = 'Featured |';
