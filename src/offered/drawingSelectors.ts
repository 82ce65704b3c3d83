import type { RootState } from '@/state/store';

/** Returns the last entry, until it is cleared. */
export const drawingEntrySelector = ({ drawing }: RootState) =>
  drawing.drawingEntry.value?.drawingEntryInStoreCreate?.drawingEntry;

export const drawingEntriesSelector = ({ drawing }: RootState) =>
  drawing.drawingEntries.value?.drawingEntries?.nodes;

export const storesSelector = ({ drawing }: RootState) => drawing.stores.value?.stores?.nodes;

export const storesErrorSelector = ({ drawing }: RootState) => drawing.stores.error;

export const storesLoadingSelector = ({ drawing }: RootState) => drawing.stores.loading;

export const drawingCartSelector = ({ drawing }: RootState) => drawing.drawingCart.value?.cartCreate?.cart;

export const drawingCartLoadingSelector = ({ drawing }: RootState) => drawing.drawingCart.loading;
