import { useInstance } from '@framework/app-builder/store/hooks';
import { fieldsOf, type Read, readText } from '@framework/guards/readers';

const configured = fieldsOf({ value: readText });

/** The source of a zone of the first version, and what the zone fetches from it. */
export const dataSourceSelection = fieldsOf({ selectedSource: readText, id: configured, query: configured });

export type DataSourceSelection = Read<typeof dataSourceSelection>;

/** Returns the selected source of a zone, if the page has it. */
export const useDataSource = ({ selectedSource = '' }: DataSourceSelection = {}): unknown =>
  useInstance('legacy', selectedSource);
