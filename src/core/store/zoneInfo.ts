import { isInternalBuild } from '@/core/constants';

/** A geofence around a store, as the geofencing service reports it. */
export type ZoneInfo = {
  /** Identifies the zone when the phone leaves it; a zone without an id expires after a time. */
  ID?: string;
  name?: string;
  customData?: { store?: string; 'store-test'?: string };
};

/** The height of the in-store sheet's bar. Screens leave this space free at their bottom while the sheet is visible. */
export const BOTTOM_SHEET_GAP = 48;

/** Returns the handle of the zone's store; internal builds may use a test store instead. */
export function getStoreHandle(zone?: ZoneInfo): string | undefined {
  const testStore = isInternalBuild ? zone?.customData?.['store-test'] : undefined;
  return testStore || zone?.customData?.store;
}
