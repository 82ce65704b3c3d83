import type { ProductIndexGridProps } from './ProductIndexGridProps';
import type { ProductIndexRecord } from './ProductIndexRecord';
import type { Listing } from './useListing';

/** What each part of a listing is drawn with. */
export type ListingPart = { props: ProductIndexGridProps; listing: Listing; record: ProductIndexRecord };
