// Written by scripts/graphqlTypes/run.ts.
import type { TypedDocument } from '@framework/storefront-api/TypedDocument';

export type LocalizationQueryVariables = {
  language: string;
};

export type LocalizationQuery = { localization: { availableCountries: Array<{ isoCode: string, name: string }> } };

export type Documents = {
  localizationQuery: TypedDocument<LocalizationQuery, LocalizationQueryVariables>;
};
