/** The site where a review was first posted. */
export type SyndicationSource = { Name?: string; LogoImageUrl?: string };

export type ReviewRecord = {
  rating?: number;
  title?: string;
  text?: string;
  user?: { name?: string; isVerifiedBuyer?: boolean };
  /** An ISO 8601 date, or milliseconds since 1970. */
  created?: string | number;
  /** The number of customers who found the review helpful. */
  feedback?: { positive?: number };
  isRecommended?: boolean;
  isSyndicated?: boolean;
  syndicationSource?: SyndicationSource;
};
