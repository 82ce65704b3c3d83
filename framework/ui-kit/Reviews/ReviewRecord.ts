/** Where a review was first posted. */
export type SyndicationSource = { Name?: string; LogoImageUrl?: string };

export type ReviewRecord = {
  rating?: number;
  title?: string;
  text?: string;
  user?: { name?: string; isVerifiedBuyer?: boolean };
  /** ISO 8601, or milliseconds since 1970. */
  created?: string | number;
  /** How many found it helpful. */
  feedback?: { positive?: number };
  isRecommended?: boolean;
  isSyndicated?: boolean;
  syndicationSource?: SyndicationSource;
};
