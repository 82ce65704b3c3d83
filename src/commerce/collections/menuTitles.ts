/** Menu titles that decide how an entry is shown. */
export const collectionTitles = {
  /** Opens the list of brands. So does `brands` if it has no subentries. */
  allBrands: 'All Brands',
  brands: 'Brands',
  /** Shows the subentries as a row or a grid of collections. */
  carousel: 'Carousel',
  grid: 'Grid',
  /** Hidden entries. */
  blog: 'Blog',
  explore: 'Explore',
  images: 'Images',
} as const;

/** Prefix of an entry that shows a collection with its image. The rest is the entry's title. */
export const FEATURED_COLLECTION_TOKEN = 'Featured |';
