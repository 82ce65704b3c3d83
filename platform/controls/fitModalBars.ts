import type { ModalStyle, ModalWindow } from './fitModalBars.types';

/** Matches the phone's system bars to an open modal. Does nothing in browsers. */
export function fitModalBars(_modal: ModalWindow | null, _style: ModalStyle): void {}
