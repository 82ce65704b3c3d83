import type { Dispatch } from './actionTypes';
import type { StoreFlags } from './flags';

/** The subset of the global store that `src/core/` uses. */
export type AppReduxStore = { getState: () => { flags: StoreFlags }; dispatch: Dispatch };
