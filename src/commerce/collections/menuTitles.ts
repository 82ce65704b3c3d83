/** Titles in the shop's menus that decide how an entry is shown. */
export const collectionTitles = {
  /** An entry that opens the list of brands. `brands` does so too if it has no entries of its own. */
  allBrands: 'All Brands',
  brands: 'Brands',
  /** An entry whose own entries are shown as a row, or a grid, of collections. */
  carousel: 'Carousel',
  grid: 'Grid',
  /** Entries that are not shown. */
  blog: 'Blog',
  explore: 'Explore',
  images: 'Images',
} as const;

/** Marks an entry that shows a collection with its image. The text after it is the entry's title. */
export const FEATURED_COLLECTION_TOKEN = 'Featured |';
