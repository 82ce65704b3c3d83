/** How many products a page shall have. Pages may give it as a text; without a number in it the source decides. */
export const readLimit = (limit?: number | string): number | undefined =>
  (typeof limit === 'string' ? Number.parseInt(limit, 10) : limit) || undefined;
