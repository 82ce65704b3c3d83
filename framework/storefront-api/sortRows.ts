/**
 * The sort choices of product lists: a sort key, and a direction where it needs one. Each package makes a table of its
 * own from them, since titles may be changed in one and not in the other.
 */
export const sortRows = [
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
