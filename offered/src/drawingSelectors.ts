import type { DrawingState } from './drawingSlice';

type State = { drawing: DrawingState };

/** Returns the last entry, until it is cleared. */
export const drawingEntrySelector = ({ drawing }: State) =>
  drawing.drawingEntry.value?.drawingEntryInStoreCreate?.drawingEntry;

export const drawingEntriesSelector = ({ drawing }: State) =>
  drawing.drawingEntries.value?.drawingEntries?.nodes;

export const storesSelector = ({ drawing }: State) => drawing.stores.value?.stores?.nodes;

export const storesErrorSelector = ({ drawing }: State) => drawing.stores.error;

export const storesLoadingSelector = ({ drawing }: State) => drawing.stores.loading;

export const drawingCartSelector = ({ drawing }: State) => drawing.drawingCart.value?.cartCreate?.cart;

export const drawingCartLoadingSelector = ({ drawing }: State) => drawing.drawingCart.loading;
