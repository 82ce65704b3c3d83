import type { ModalStyle, ModalWindow } from './styleSystemBars.types';

/** Matches the phone's system bars to an open modal. Does nothing in browsers. */
export function styleSystemBars(_modal: ModalWindow | null, _style: ModalStyle): void {}
