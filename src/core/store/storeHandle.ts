import type { Dispatch } from './actionTypes';
import type { StoreFlags } from './flags';

/** The part of the global store that code outside the screen tree uses. */
export type FlagStore = { getState: () => { flags: StoreFlags }; dispatch: Dispatch };
