export const noRender = (): null => null;
