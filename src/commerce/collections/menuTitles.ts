/** Menu titles that decide how an entry is shown. */
export const collectionTitles = {
  /** Opens the list of brands. `brands` does so too if it has no entries of its own. */
  allBrands: 'All Brands',
  brands: 'Brands',
  /** Shows the entry's own entries as a row, or a grid, of collections. */
  carousel: 'Carousel',
  grid: 'Grid',
  /** Hidden entries. */
  blog: 'Blog',
  explore: 'Explore',
  images: 'Images',
} as const;

/** Prefix of an entry that shows a collection with its image. The rest is the entry's title. */
export const FEATURED_COLLECTION_TOKEN = 'Featured |';
