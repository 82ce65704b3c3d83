import { InjectionToken, Injector } from '../Injector';

/** Something that zones fetch from. */
export type DataSource = {
  /** Whose it is, such as "shopify". */
  readonly type: string;
  /** What it is for, such as "commerceDataSource". */
  readonly applicableTo: string;
  readonly implementation: unknown;
};

/** By the ids that pages know them by. */
export type DataSources = Readonly<Record<string, DataSource>>;

/** Asked anew for each page: a source may depend on the shopper's market. */
export const DATA_SOURCES = new InjectionToken<() => Promise<DataSources>>('DATA_SOURCES');

/** All that the app provides: it knows the shops that it sells from, so that no page has to wait for a request more. */
export async function getDataSources(): Promise<DataSources> {
  const provided = await Promise.all(Injector.getMany(DATA_SOURCES).map((provide) => provide()));
  return Object.assign({}, ...provided);
}
