import { anything, fieldsOf, type Read, readBoolean, readText } from '@framework/guards/readers';

type DataSource = {
  /** The service of the source, such as "shopify". */
  readonly type: string;
  /** The purpose of the source, such as "commerceDataSource". */
  readonly applicableTo: string;
  readonly implementation: unknown;
};

/** The data sources of a page, by the ids that the page uses for them. */
export type DataSources = Readonly<Record<string, DataSource>>;

export const readDataSources = (value: unknown) => value as DataSources | undefined;

const shouldUseRoute = readBoolean;

/** The selected data source of a zone, and the data to fetch from it. */
export const dataSourceSelection = fieldsOf({
  /** The id of one of the page's data sources. */
  selectedSource: readText,
  id: fieldsOf({ value: readText, shouldUseRoute }),
  query: fieldsOf({ value: anything, shouldUseRoute }),
});

export type DataSourceSelection = Read<typeof dataSourceSelection>;

/** A setting of a zone, and whether the route's value takes precedence. */
export type Configured<T = string> = { readonly value?: T; readonly shouldUseRoute?: boolean };

/** Returns the selected data source of a zone, if the page has it. */
export function useDataSource(selection?: DataSourceSelection, dataSources: DataSources = {}) {
  const { id, query, selectedSource } = selection ?? {};
  const selected =
    selectedSource !== undefined && Object.hasOwn(dataSources, selectedSource)
      ? dataSources[selectedSource]
      : undefined;
  return { dataSource: selected?.implementation, id, query, type: selected?.type };
}
