/** Does nothing: in browsers, `preserveFocus` returns the focus when a covering screen is closed. */
export const useReturnFocus = (_isCovered: boolean): void => {};
