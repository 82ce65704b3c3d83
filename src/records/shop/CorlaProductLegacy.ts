import type { LegacyProduct } from '@framework/commerce-datasource/records/LegacyProduct';
import type { SearchProduct } from './CorlaProduct';

/**
 * A product that a keyword has found, in the form in which it passes through the storefront data source. That source's
 * own search tells no more than the legacy fields.
 */
export type CorlaProductLegacy = LegacyProduct &
  Partial<Omit<SearchProduct, keyof LegacyProduct | 'inventory' | 'rawResponse' | 'slug'>>;
