let markReady = () => {};

/** Resolves when the first screen is rendered: a gate, Home or a link's screen. */
export const navigationReady = new Promise<void>((resolve) => {
  markReady = resolve;
});

export const markNavigationReady = (): void => markReady();
