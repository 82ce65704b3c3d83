import { isInternalBuild } from '@/core/constants';

/** The zone around a store, as the geofencing service tells of it. */
export type ZoneInfo = {
  /** Tells which zone is left; without it, the zone is forgotten when its time is over. */
  ID?: string;
  name?: string;
  customData?: { store?: string; 'store-test'?: string };
};

/** How high the bar of the in-store sheet is, which screens leave free at their bottom while it is shown. */
export const BOTTOM_SHEET_GAP = 48;

/** Names the zone's store; internal builds may be sent to a test store instead. */
export function getStoreHandle(zone?: ZoneInfo): string | undefined {
  const testStore = isInternalBuild ? zone?.customData?.['store-test'] : undefined;
  return testStore || zone?.customData?.store;
}
