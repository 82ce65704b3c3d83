import { getServiceTime } from '@/core/dates/serviceTime';

type Edge = { node: { expiresAt: string | null } | null };

const isPast = ({ node }: Edge): boolean => Date.parse(node?.expiresAt ?? '') <= getServiceTime();

/** Removes expired offers from a list of open ones, since the back-end may still list them. */
export const withoutPast = <L extends { edges: Edge[] | null }>(offers: L): L => ({
  ...offers,
  edges: offers.edges?.filter((edge) => !isPast(edge)) ?? null,
});
