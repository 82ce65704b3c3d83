/** The page's element of a view; nothing in tests of components, which have no page. */
export const getElement = (view: unknown): HTMLElement | undefined =>
  typeof HTMLElement !== 'undefined' && view instanceof HTMLElement ? view : undefined;
