/**
 * Gives some products special tags: every n-th product, counted from an offset. Products that cannot be bought are
 * rare, so that every page has something to sell.
 */
export const tagRules: readonly {
  every: number;
  from: number;
  tags: readonly string[];
  soldOut?: boolean;
  placeholder?: boolean;
}[] = [
  { every: 17, from: 5, tags: [], soldOut: true },
  { every: 41, from: 9, tags: ['coming-soon'] },
  { every: 43, from: 16, tags: ['pre-order'] },
  { every: 59, from: 21, tags: ['In Store Only'] },
  { every: 37, from: 12, tags: ['online-only'] },
  { every: 31, from: 7, tags: ['web-exclusive'] },
  { every: 73, from: 35, tags: [], placeholder: true },
  { every: 71, from: 30, tags: ['made-to-order'] },
  { every: 47, from: 19, tags: ['limit-quantity'] },
  { every: 53, from: 26, tags: ['limit-quantity-two'] },
  { every: 79, from: 44, tags: ['hide-price'] },
  { every: 61, from: 33, tags: ['ll-ea-checkout__spring-preview'] },
  { every: 67, from: 40, tags: ['ll-archive-access'] },
];

/** Reduces the price of every n-th product by a percentage. Strong reductions are final sales. */
export const reductions = [
  { every: 11, from: 3, percent: 30, tags: ['sale'] },
  { every: 23, from: 8, percent: 50, tags: ['sale', 'final-sale'] },
  { every: 29, from: 14, percent: 40, tags: ['sale', 'eu-final-sale'] },
] as const;
