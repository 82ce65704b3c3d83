/** Does nothing: `keptFocus` handles this in browsers. */
export const useReturnFocus = (_isCovered: boolean): void => {};
