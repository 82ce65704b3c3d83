import type { ExclusiveContentCustomerOffer } from '@/backend/loyalty/source/offers.generated';

/** The member's films, pictures and papers, from all pages. */
export type ExclusiveContentAnswer = { customerOffers: { nodes: ExclusiveContentCustomerOffer[] } };
