import type { Dispatch } from './actionTypes';
import type { StoreFlags } from './flags';

/** The subset of the global store that code outside of components uses. */
export type AppReduxStore = { getState: () => { flags: StoreFlags }; dispatch: Dispatch };
