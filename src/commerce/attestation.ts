import type { FlagStore } from '@/core/store/storeHandle';

/** Hands in the switch that decides whether a purchase needs proof that it comes from the real app. */
export function injectStoreToAppCheck(_store: Pick<FlagStore, 'getState'>): void {}
