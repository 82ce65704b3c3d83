/** Returns whether a block is a single element for screen readers: only with a label or a role. */
export const isAccessible = (label?: unknown, role?: unknown): boolean => Boolean(label || role);
