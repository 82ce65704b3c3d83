/**
 * Reads how many products a page of a listing may have. The number may be given as a text. If there is none in it, the
 * source decides.
 */
export const readLimit = (limit?: number | string): number | undefined =>
  (typeof limit === 'string' ? Number.parseInt(limit, 10) : limit) || undefined;
