/** The splash picture exists only on phones. Browsers show an empty page until the first screen is drawn. */

export function keepSplash(): void {}

export function endSplash(): void {}

export const coverLateScreen = () => (): void => {};
