import type { ProductIndexGridProps } from '@framework/app-builder/components/listing/ProductIndexGridProps';
import type { ProductIndexRecord } from '@framework/app-builder/components/listing/ProductIndexRecord';
import type { Listing } from './useListing';

/** The data that each part of a product listing is rendered with. */
export type ListingPart = { props: ProductIndexGridProps; listing: Listing; record: ProductIndexRecord };
