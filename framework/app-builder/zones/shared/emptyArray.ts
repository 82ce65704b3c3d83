/** Wherever a zone has no list: always the same one, so that nobody draws again for it. */
export const emptyArray: readonly never[] = [];
