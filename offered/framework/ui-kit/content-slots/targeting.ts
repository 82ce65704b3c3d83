import { isObject } from '@framework/guards/isObject';
import { getTimeZone } from '@platform/device/localization';
import type { CMSInstance } from './ContentManagementSystemProvider';

/*
 * Decides whether an instance of a content slot is shown at this time and place. An instance may have a start and an
 * end, and name one of the document's targets:
 *
 *     { "startDate": "2026-11-27T00:00:00-05:00", "endDate": "2026-12-01T00:00:00-05:00", "target": "Osaka evenings" }
 *
 * A target lists the cities, hours and so on that it allows. A missing list sets no limit. If the device's location is
 * unknown, any limit on the location excludes the instance.
 *
 *     "_Targets": [{
 *       "name": "Osaka evenings",
 *       "cities": ["Osaka", "Sakai"], "countries": ["JP"], "postalCodes": ["530-0001"], "states": ["27"],
 *       "regions": [{ "north": 34.8, "east": 135.7, "south": 34.3, "west": 135.1 }],
 *       "hours": ["18:00", "02:00"],
 *       "timeZones": ["Asia/Tokyo"]
 *     }]
 */

/** The known details of the device's location. */
export type CMSLocation = {
  latitude?: unknown;
  longitude?: unknown;
  timezone?: unknown;
  postalCode?: unknown;
  city?: unknown;
  stateCode?: unknown;
  countryCode?: unknown;
  continent?: unknown;
};

type Predicate = (instance: CMSInstance, targets: readonly unknown[], location?: CMSLocation) => boolean;

/** A missing or invalid date sets no limit. */
const toTime = (date: unknown): number => (typeof date === 'string' ? Date.parse(date) : Number.NaN);

export function targetInstancesByDate(instances: readonly CMSInstance[]): CMSInstance[] {
  const now = Date.now();
  return instances.filter(({ endDate, startDate }) => !(now < toTime(startDate) || now >= toTime(endDate)));
}

/**
 * Tests an instance against one type of limit in its target, such as cities. Without a target, or without a limit of
 * this type, the instance is allowed.
 */
function isAllowed(
  { target: name }: CMSInstance,
  targets: readonly unknown[],
  kind: string,
  test: (allowed: unknown[]) => boolean,
): boolean {
  const target = targets.filter(isObject).find((candidate) => candidate.name === name);
  const allowed = name ? target?.[kind] : undefined;
  return !Array.isArray(allowed) || allowed.length === 0 || test(allowed);
}

const matchLocation =
  (kind: string, field: keyof CMSLocation): Predicate =>
  (instance, targets, location) =>
    isAllowed(instance, targets, kind, (allowed) => allowed.includes(location?.[field]));

export const targetInstancesByCity = matchLocation('cities', 'city');
export const targetInstancesByCountry = matchLocation('countries', 'countryCode');
export const targetInstancesByPostalCode = matchLocation('postalCodes', 'postalCode');
export const targetInstancesByState = matchLocation('states', 'stateCode');

export const targetInstancesByRegion: Predicate = (instance, targets, location) =>
  isAllowed(instance, targets, 'regions', (regions) => {
    const latitude = Number(location?.latitude);
    const longitude = Number(location?.longitude);
    return regions
      .filter(isObject)
      .some(
        ({ east, north, south, west }) =>
          latitude >= Number(south) &&
          latitude <= Number(north) &&
          longitude >= Number(west) &&
          longitude <= Number(east),
      );
  });

/** Compares the target's hours with the device's clock. The hours may span midnight. */
export const targetInstancesByTimeOfDay: Predicate = (instance, targets) =>
  isAllowed(instance, targets, 'hours', (hours) => {
    const [from = '00:00', to = '24:00'] = hours.map(String);
    const now = new Date().toTimeString().slice(0, 'HH:MM'.length);
    return from <= to ? from <= now && now < to : from <= now || now < to;
  });

export const targetInstancesByTimeZone: Predicate = (instance, targets) =>
  isAllowed(instance, targets, 'timeZones', (zones) => zones.includes(getTimeZone()));
