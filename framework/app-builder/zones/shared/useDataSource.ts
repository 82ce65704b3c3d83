import type { DataSources } from '@framework/app-builder/loader/getDataSources';

/** Something that a page's builder set, and whether the route may say otherwise. */
export type Configured<T = string> = { readonly value?: T; readonly shouldUseRoute?: boolean };

/** Where a zone fetches from, and what. */
export type DataSourceSelection = {
  /** One of the page's data sources, by its id. */
  readonly selectedSource?: string;
  readonly id?: Configured;
  readonly query?: Configured<unknown>;
};

/** The data source that was chosen for a zone, if the page has it. */
export function useDataSource(selection?: DataSourceSelection, dataSources: DataSources = {}) {
  const { id, query, selectedSource } = selection ?? {};
  const chosen =
    selectedSource !== undefined && Object.hasOwn(dataSources, selectedSource)
      ? dataSources[selectedSource]
      : undefined;
  return { dataSource: chosen?.implementation, id, query, type: chosen?.type };
}
