import { isObject } from '@framework/guards/isObject';
import { getTimeZone } from '@platform/localization';
import type { CMSInstance } from './ContentManagementSystemProvider';

/**
 * When and for whom an instance is meant. It may say from when until when it is shown, and name one of the document's
 * targets:
 *
 *     { "startDate": "2026-11-27T00:00:00-05:00", "endDate": "2026-12-01T00:00:00-05:00", "target": "Osaka evenings" }
 *
 * A target lists what it allows, of each kind that matters to it. A place must be known to be allowed.
 *
 *     "_Targets": [{
 *       "name": "Osaka evenings",
 *       "cities": ["Osaka", "Sakai"], "countries": ["JP"], "postalCodes": ["530-0001"], "states": ["27"],
 *       "regions": [{ "north": 34.8, "east": 135.7, "south": 34.3, "west": 135.1 }],
 *       "hours": ["18:00", "02:00"],
 *       "timeZones": ["Asia/Tokyo"]
 *     }]
 */

/** What is known of where the device is. */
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

/** A missing or unreadable date sets no limit. */
const toTime = (date: unknown): number => (typeof date === 'string' ? Date.parse(date) : Number.NaN);

export function targetInstancesByDate(instances: readonly CMSInstance[]): CMSInstance[] {
  const now = Date.now();
  return instances.filter(({ endDate, startDate }) => !(now < toTime(startDate) || now >= toTime(endDate)));
}

/** Whether the instance's target allows it, if it has one and that says anything of this kind. */
function isAllowed(
  { target: name }: CMSInstance,
  targets: readonly unknown[],
  kind: string,
  test: (allowed: unknown[]) => boolean,
): boolean {
  const target = targets.filter(isObject).find((one) => one.name === name);
  const allowed = name ? target?.[kind] : undefined;
  return !Array.isArray(allowed) || allowed.length === 0 || test(allowed);
}

const byPlace =
  (kind: string, field: keyof CMSLocation): Predicate =>
  (instance, targets, location) =>
    isAllowed(instance, targets, kind, (allowed) => allowed.includes(location?.[field]));

export const targetInstancesByCity = byPlace('cities', 'city');
export const targetInstancesByCountry = byPlace('countries', 'countryCode');
export const targetInstancesByPostalCode = byPlace('postalCodes', 'postalCode');
export const targetInstancesByState = byPlace('states', 'stateCode');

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

/** By the device's clock; the hours may pass midnight. */
export const targetInstancesByTimeOfDay: Predicate = (instance, targets) =>
  isAllowed(instance, targets, 'hours', (hours) => {
    const [from = '00:00', to = '24:00'] = hours.map(String);
    const now = new Date().toTimeString().slice(0, 'HH:MM'.length);
    return from <= to ? from <= now && now < to : from <= now || now < to;
  });

export const targetInstancesByTimeZone: Predicate = (instance, targets) =>
  isAllowed(instance, targets, 'timeZones', (zones) => zones.includes(getTimeZone()));
