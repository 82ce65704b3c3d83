/** Does nothing: `preserveFocus` handles this in browsers. */
export const useReturnFocus = (_isCovered: boolean): void => {};
