/** A position and size on the whole screen. Like modals, it includes the status bar. */
export type ScreenRect = { x: number; y: number; width: number; height: number };

export type Measurable = {
  measureInWindow: (callback: (x: number, y: number, width: number, height: number) => void) => void;
};
