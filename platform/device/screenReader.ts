/** Whether a screen reader is on, as far as the app is told. A browser tells no page. */
export const useScreenReader = (): boolean => false;
