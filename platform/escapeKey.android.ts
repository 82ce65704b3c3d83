/** Android itself takes the key for its back button. */
export function closeByEscape(): void {}
