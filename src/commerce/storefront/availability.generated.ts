// Written by scripts/graphqlTypes/run.ts.
import type { TypedDocument } from '@framework/storefront-api/TypedDocument';

export type AvailabilityQueryVariables = {
  id0?: string | null | undefined;
  handle0?: string | null | undefined;
  country?: string | null | undefined;
};

export type AvailabilityQuery = { p0: { availableForSale: boolean } | null };

export type Documents = {
  availabilityQuery: TypedDocument<AvailabilityQuery, AvailabilityQueryVariables>;
};
