/** The colours of one thing: its own, the one beside it, and a touch of a third. */
export type Paint = { main: string; second: string; accent: string };
