/** What pages may name of this folder. */
export const components = {};
