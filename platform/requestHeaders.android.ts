/** Gives all headers, since Android allows any. */
export const allowHeaders = (headers: Readonly<Record<string, string>>): Record<string, string> => ({
  ...headers,
});
