/** A product of the wishlist with the data from the loyalty back-end. */
export type WishlistProduct = {
  id: string;
  /** HTML. */
  description: string;
  handle?: string;
  title: string;
  images?: { uri?: string }[];
  variants?: { id: string; title: string; optionValues: Record<string, { label: string; value: string }> }[];
};
