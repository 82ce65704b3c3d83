import type { LegacyProduct } from '@framework/commerce-datasource/records/LegacyProduct';
import type { SearchProduct } from './CorlaProduct';

/**
 * A product from a keyword search, in the legacy form of `commerceDataSource`. Results of the shop's own search only
 * have the legacy fields.
 */
export type CorlaProductLegacy = LegacyProduct &
  Partial<Omit<SearchProduct, keyof LegacyProduct | 'inventory' | 'rawResponse' | 'slug'>>;
