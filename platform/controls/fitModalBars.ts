import type { ModalLook, ModalWindow } from './fitModalBars.types';

/** Fits the phone's bars to the window of an open modal. A browser has none over the page. */
export function fitModalBars(_modal: ModalWindow | null, _look: ModalLook): void {}
