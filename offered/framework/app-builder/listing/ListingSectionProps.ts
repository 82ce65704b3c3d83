import type { ProductIndexGridProps } from '@offered/framework/app-builder/listing/ProductIndexGridProps';
import type { ProductIndexRecord } from './ProductIndexRecord';
import type { Listing } from './useListing';

/** The props of each section of a product listing, such as its header. */
export type ListingSectionProps = {
  props: ProductIndexGridProps;
  listing: Listing;
  record: ProductIndexRecord;
};
