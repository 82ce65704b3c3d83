/** The list of a zone that has none. It is always the same one, so that no component is rendered again for it. */
export const emptyArray: readonly never[] = [];
