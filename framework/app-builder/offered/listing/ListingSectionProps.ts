import type { ProductIndexGridProps } from '@framework/app-builder/components/listing/ProductIndexGridProps';
import type { ProductIndexRecord } from '@framework/app-builder/components/listing/ProductIndexRecord';
import type { Listing } from './useListing';

/** The props of each section of a product listing, such as its header. */
export type ListingSectionProps = {
  props: ProductIndexGridProps;
  listing: Listing;
  record: ProductIndexRecord;
};
