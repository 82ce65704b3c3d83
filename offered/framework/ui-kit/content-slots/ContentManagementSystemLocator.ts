import { TKNetwork } from '@offered/framework/ui-kit/network';
import { checkPermission, requestPermission } from '@platform/device/permissions';
import { getPosition } from '@platform/device/position';
import { Settings } from './Settings';
import type { CMSLocation } from './targeting';

/** Returns whether the app may access the device's exact location. */
const isGeolocationAllowed = async (): Promise<boolean> => (await checkPermission('location')) === 'granted';

const requestGeolocationPermission = async (): Promise<boolean> =>
  (await requestPermission('location')) === 'granted';

const readPath = (body: unknown, ...path: string[]): unknown =>
  path.reduce(
    (value, key) => (typeof value === 'object' && value !== null ? Reflect.get(value, key) : undefined),
    body,
  );

/** Finds the shopper's location by GPS or IP address, as far as the shopper and the app allow it. */
export class ContentManagementSystemLocator {
  /** The URL of the service that locates an IP address. */
  readonly kMarnicIPEndpoint = `${Settings.geoIPHost}/marnic/v2/geoip/`;
  /** The time limit for finding a location, in milliseconds. */
  readonly kLocationTimeout = 20_000;
  /** The device may return a cached position if it is not older than this, in milliseconds. */
  readonly kMaximumAge = 1000;
  readonly network = new TKNetwork();

  constructor(
    public shouldPromptForGelolocationPermission = false,
    public shouldFallbackToGeoIP = false,
  ) {}

  async getCurrentLocation(): Promise<CMSLocation> {
    if (await isGeolocationAllowed()) return this.getGeolocation();
    if (this.shouldPromptForGelolocationPermission && (await requestGeolocationPermission())) {
      return this.getGeolocation();
    }
    if (this.shouldFallbackToGeoIP) return this.getGeoIPlocation();
    throw new Error('Unable to get current location');
  }

  getGeolocation(): Promise<{ latitude: number; longitude: number }> {
    return getPosition(this.kLocationTimeout, this.kMaximumAge);
  }

  /** Returns the location of the device's IP address. */
  async getGeoIPlocation(): Promise<CMSLocation> {
    const { data } = await this.network.get(this.kMarnicIPEndpoint, { timeout: this.kLocationTimeout });
    return {
      latitude: readPath(data, 'location', 'latitude'),
      longitude: readPath(data, 'location', 'longitude'),
      timezone: readPath(data, 'location', 'time_zone'),
      postalCode: readPath(data, 'postal', 'code'),
      city: readPath(data, 'city', 'names', 'en'),
      stateCode: readPath(data, 'subdivisions', '0', 'iso_code'),
      countryCode: readPath(data, 'country', 'iso_code'),
      continent: readPath(data, 'continent', 'names', 'en'),
    };
  }
}
