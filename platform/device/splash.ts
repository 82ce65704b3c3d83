/* Does nothing, since browsers show an empty page until the first screen is rendered. */

export function keepSplashVisible(): void {}

export function hideSplash(): void {}

export const keepSplashWhileLoading = () => (): void => {};
