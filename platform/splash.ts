/** A browser shows the page's own ground until the first screen is drawn. */

export function keepSplash(): void {}

export function endSplash(): void {}

export const coverLateScreen = () => (): void => {};
