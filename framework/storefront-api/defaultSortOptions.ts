/** The sort options of product lists: sort keys, some with a direction. */
export const defaultSortOptions = [
  ['BEST_SELLING', 'Best Selling'],
  ['COLLECTION_DEFAULT', 'Default'],
  ['CREATED ASC', 'Date, old to new'],
  ['CREATED DESC', 'Date, new to old'],
  ['ID', 'ID'],
  ['PRICE ASC', 'Price, low to high'],
  ['PRICE DESC', 'Price, high to low'],
  ['RELEVANCE', 'Relevance'],
  ['TITLE ASC', 'Alphabetically, A to Z'],
  ['TITLE DESC', 'Alphabetically, Z to A'],
].map(([id = '', title = '']) => ({ id, title }));
