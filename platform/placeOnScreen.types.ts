/** On the whole screen, status bar included: what a modal's window covers. */
export type Place = { x: number; y: number; width: number; height: number };

export type Measurable = {
  measureInWindow: (tell: (x: number, y: number, width: number, height: number) => void) => void;
};
