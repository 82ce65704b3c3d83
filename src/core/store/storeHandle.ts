import type { Dispatch } from './actionTypes';
import type { StoreFlags } from './flags';

/** The global store as the services outside the screen tree know it. */
export type FlagStore = { getState: () => { flags: StoreFlags }; dispatch: Dispatch };
