/* Does nothing, since browsers show an empty page until the first screen is rendered. */

export function keepSplash(): void {}

export function endSplash(): void {}

export const coverLoadingScreen = () => (): void => {};
