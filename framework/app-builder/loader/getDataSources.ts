import { InjectionToken, Injector } from '../Injector';

/** A source for zones of the first version, such as `ProductZone`, but not `ProductZoneV2`. */
export type DataSource = {
  /** The service of the source, such as "shopify". */
  readonly type: string;
  /** The purpose of the source, such as "commerceDataSource". */
  readonly applicableTo: string;
  readonly implementation: unknown;
};

/** The data sources of a page, by the ids that the page uses for them. */
export type DataSources = Readonly<Record<string, DataSource>>;

/**
 * The token for the data sources of the app. They are created for each page, since a source may depend on the shopper's
 * market.
 */
export const DATA_SOURCES = new InjectionToken<() => Promise<DataSources>>('DATA_SOURCES');

/**
 * Returns all data sources of the app. The app has the configuration of its shops, so no page has to wait for another
 * request.
 */
export async function getDataSources(): Promise<DataSources> {
  const provided = await Promise.all(Injector.getMany(DATA_SOURCES).map((provide) => provide()));
  return Object.assign({}, ...provided);
}
