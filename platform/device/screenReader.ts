/** Always false, since browsers don't report screen readers. */
export const useScreenReader = (): boolean => false;
