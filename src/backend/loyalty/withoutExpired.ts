import { getServiceTime } from '@/core/dates/serviceTime';

type Edge = { node: { expiresAt: string | null } | null };

export type OfferConnection = { edges: Edge[] | null };

/** Removes expired offers from a list of open ones, since the back-end may still list them. */
export const withoutExpired = <L extends OfferConnection>(offers: L): L => ({
  ...offers,
  edges: offers.edges?.filter(({ node }) => !(Date.parse(node?.expiresAt ?? '') <= getServiceTime())) ?? null,
});
