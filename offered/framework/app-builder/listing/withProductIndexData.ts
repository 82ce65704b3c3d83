import type { ProductIndexProps } from '@offered/framework/app-builder/listing/ProductIndexProps';
import type { ComponentType } from 'react';
import { type FetchListing, withCommerceData } from './withCommerceData';
import { withReviews } from './withReviews';

/** Provides the products of a listing, with their reviews. */
export const withProductIndexData = (fetch: FetchListing) => (Component: ComponentType<ProductIndexProps>) =>
  withCommerceData(fetch)(withReviews(Component));
