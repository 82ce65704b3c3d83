export type ReviewInput = {
  readonly rating: number;
  /** The list that the review is added to: the `id` in `fetchReviewList`. */
  readonly listId: string;
  readonly body?: string;
  readonly email?: string;
  readonly productTitle?: string;
  readonly productUrl?: string;
  readonly reviewerDisplayName?: string;
  readonly title?: string;
};

export type ReviewList = { readonly reviews?: readonly unknown[] };

export type ReviewQuery = { limit?: number; page?: number; sortBy?: string };

/** The operations of a source that the review domain calls. */
export type ReviewImplementation = {
  createReview(review: ReviewInput): unknown;
  fetchReviewList(args: { id: string; query?: ReviewQuery }): ReviewList | Promise<ReviewList>;
};
