/** A phone has no page. */
export const isLocalPage = (): boolean => false;
