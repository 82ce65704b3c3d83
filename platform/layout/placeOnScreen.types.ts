/** A position on the whole screen, including the status bar, as modals need it. */
export type Place = { x: number; y: number; width: number; height: number };

export type Measurable = {
  measureInWindow: (callback: (x: number, y: number, width: number, height: number) => void) => void;
};
