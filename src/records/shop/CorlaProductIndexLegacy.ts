import type { LegacyProductIndex } from '@framework/commerce-datasource/records/LegacyProductIndex';
import type { CorlaProductLegacy } from './CorlaProductLegacy';
import type { MetafieldFragment, MetafieldNode } from './Metafield';

/** A page of products in the legacy form of `commerceDataSource`. */
export type CorlaProductIndexLegacy = Omit<LegacyProductIndex, 'products'> & {
  products: CorlaProductLegacy[];
  description?: string;
  loyaltyCollection?: unknown;
  metafields?: MetafieldNode;
  relatedCollectionsData?: MetafieldFragment;
};
