import type { LegacyProduct } from '@framework/commerce-datasource/records/LegacyProduct';
import type { CorlaProductFields } from './CorlaProduct';

/** A product in the form in which it passes through the storefront data source. */
export type CorlaProductLegacy = LegacyProduct & CorlaProductFields;
