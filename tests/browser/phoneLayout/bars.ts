/** The heights of a phone's status bar, and of its navigation bar. */
export const BARS = { bottom: 48, top: 40 };
