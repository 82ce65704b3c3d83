/** Parses the maximum number of products per page, which may be a string. Without a number, the source decides. */
export const parseLimit = (limit?: number | string): number | undefined =>
  (typeof limit === 'string' ? Number.parseInt(limit, 10) : limit) || undefined;
