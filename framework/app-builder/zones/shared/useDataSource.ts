import type { DataSources } from '@framework/app-builder/loader/getDataSources';
import { fieldsOf, type Read, readText } from '@framework/guards/readers';

const configured = fieldsOf({ value: readText });

/** The selected data source of a zone, and the data to fetch from it. */
export const dataSourceSelection = fieldsOf({
  /** The id of one of the page's data sources. */
  selectedSource: readText,
  id: configured,
  query: configured,
});

export type DataSourceSelection = Read<typeof dataSourceSelection>;

/** Returns the selected data source of a zone, if the page has it. */
export function useDataSource(selection?: DataSourceSelection, dataSources: DataSources = {}) {
  const { id, query, selectedSource } = selection ?? {};
  const selected =
    selectedSource !== undefined && Object.hasOwn(dataSources, selectedSource)
      ? dataSources[selectedSource]
      : undefined;
  return { dataSource: selected?.implementation, id, query, type: selected?.type };
}
