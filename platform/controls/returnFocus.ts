/** Nothing to do: in a browser, `keptFocus` sees to it. */
export const useReturnFocus = (_isCovered: boolean): void => {};
