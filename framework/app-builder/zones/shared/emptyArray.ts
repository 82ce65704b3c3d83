/** The list of a zone without items. It is a constant, to avoid re-renders. */
export const emptyArray: readonly never[] = [];
