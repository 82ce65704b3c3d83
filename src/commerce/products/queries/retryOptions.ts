/** A page without its products is no page, so it tries harder than others, and again whenever it is opened. */
export const retryOptions = { retry: 3, retryDelay: 200, retryOnMount: true };
