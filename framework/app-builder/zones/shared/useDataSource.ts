import type { DataSources } from '@framework/app-builder/loader/getDataSources';
import { anything, boolean, fieldsOf, type Read, text } from '@framework/guards/readers';

const shouldUseRoute = boolean;

/** The choice of a zone's data source, and of the data that the zone fetches there. */
export const dataSourceSelection = fieldsOf({
  /** The id of one of the page's data sources. */
  selectedSource: text,
  id: fieldsOf({ value: text, shouldUseRoute }),
  query: fieldsOf({ value: anything, shouldUseRoute }),
});

export type DataSourceSelection = Read<typeof dataSourceSelection>;

/** A setting of a zone, and whether the route's value comes before it. */
export type Configured<T = string> = { readonly value?: T; readonly shouldUseRoute?: boolean };

/** The data source that was selected for a zone, if the page has it. */
export function useDataSource(selection?: DataSourceSelection, dataSources: DataSources = {}) {
  const { id, query, selectedSource } = selection ?? {};
  const selected =
    selectedSource !== undefined && Object.hasOwn(dataSources, selectedSource)
      ? dataSources[selectedSource]
      : undefined;
  return { dataSource: selected?.implementation, id, query, type: selected?.type };
}
