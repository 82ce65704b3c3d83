import { useInstance } from '@framework/app-builder/store/pageStore';
import { fieldsOf, type Read, readText } from '@framework/guards/readers';
import type { LegacyProductIndex, ProductQuery } from '@framework/shop-records/legacyRecords';

/** A source for the zones of the first version. They publish its responses to expressions unchanged. */
export type DataSource = {
  fetchCategory(id?: string): unknown;
  fetchProduct(id?: string): unknown;
  fetchProductIndex(query: ProductQuery): Promise<LegacyProductIndex>;
};

const configured = fieldsOf({ value: readText });

/** The source of a zone of the first version, and what the zone fetches from it. */
export const dataSourceSelection = fieldsOf({ selectedSource: readText, id: configured, query: configured });

export type DataSourceSelection = Read<typeof dataSourceSelection>;

/** Returns the selected source of a zone, if the page has it. */
export const useDataSource = ({ selectedSource = '' }: DataSourceSelection = {}): DataSource | undefined =>
  useInstance('legacy', selectedSource);
