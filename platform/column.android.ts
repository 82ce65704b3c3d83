/** On a tablet the app has the whole screen. */
export function standInColumn(): void {}
