/** A component that draws nothing. */
export const noRender = (): null => null;
