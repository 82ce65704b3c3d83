/** The list of a zone that has none. A constant, to avoid re-renders. */
export const emptyArray: readonly never[] = [];
