/** The heights of a phone's status bar, and of the bar with its buttons. */
export const BARS = { bottom: 48, top: 40 };
