import { isInternalBuild } from '@/core/constants';

/** A zone around a store, as the geofencing service reports it. */
export type ZoneInfo = {
  /** Identifies the zone when the phone leaves it; a zone without an id is forgotten after a time. */
  ID?: string;
  name?: string;
  customData?: { store?: string; 'store-test'?: string };
};

/** The height of the in-store sheet's bar. Screens leave it free at their bottom while the sheet is shown. */
export const BOTTOM_SHEET_GAP = 48;

/** The handle of the zone's store; internal builds may use a test store instead. */
export function getStoreHandle(zone?: ZoneInfo): string | undefined {
  const testStore = isInternalBuild ? zone?.customData?.['store-test'] : undefined;
  return testStore || zone?.customData?.store;
}
