import type { ProductIndexGridProps } from './ProductIndexGridProps';
import type { ProductIndexRecord } from './ProductIndexRecord';
import type { Listing } from './useListing';

/** The data that each part of a product listing is drawn with. */
export type ListingPart = { props: ProductIndexGridProps; listing: Listing; record: ProductIndexRecord };
