/** Every header may be set. */
export const allowHeaders = (headers: Readonly<Record<string, string>>): Record<string, string> => ({
  ...headers,
});
