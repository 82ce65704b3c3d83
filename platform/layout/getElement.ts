/** Returns the DOM element of a view, or undefined in component tests, which have no DOM. */
export const getElement = (view: unknown): HTMLElement | undefined =>
  typeof HTMLElement !== 'undefined' && view instanceof HTMLElement ? view : undefined;
