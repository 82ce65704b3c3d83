import type { Dispatch } from '@/core/store/actionTypes';

/** The geofencing service tells when the shopper is in a store. It does not run yet, so no zone is ever entered. */

export function injectStoreToBluedot(_store: { dispatch: Dispatch }): void {}

export async function initBluedot(): Promise<void> {}

export async function startGeoTriggering(): Promise<void> {}
