/** A component that renders nothing. */
export const noRender = (): null => null;
