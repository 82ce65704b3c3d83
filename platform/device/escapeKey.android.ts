/** Does nothing, since Android treats the Escape key as its back button. */
export function closeOnEscape(): void {}
