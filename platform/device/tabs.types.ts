/** The things that a browser's tabs have in common, and that each of them may change. */
export type Shared = 'customer';
