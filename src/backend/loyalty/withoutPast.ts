type Edge = { node: { expiresAt: string | null } | null };

const isPast = ({ node }: Edge): boolean => Date.parse(node?.expiresAt ?? '') <= Date.now();

/** A list of open offers without those whose date has passed: the back-end may go on listing them. */
export const withoutPast = <L extends { edges: Edge[] | null }>(offers: L): L => ({
  ...offers,
  edges: offers.edges?.filter((edge) => !isPast(edge)) ?? null,
});
