import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { ZoneContent } from '@framework/app-builder/zones/shared/ZoneContent';
import type { PropsWithChildren } from 'react';
import { AnchorView } from '../AnchorView';
import type { CommonProps } from '../commonProps';
import { type SearchSettings, useSearchProviderLogic } from './useSearchProviderLogic';

const TAGS = ['SearchZone', 'success'];

function SearchProvider({ children, ...settings }: PropsWithChildren<SearchSettings>) {
  const { loadingState, zoneValue } = useSearchProviderLogic(settings);
  return (
    <ZoneContent items={zoneValue.results?.products} status={loadingState} tags={TAGS} value={zoneValue}>
      {children}
    </ZoneContent>
  );
}

/** Searches for its term, and provides the suggestions and results. */
function BaseSearchZone({
  children,
  fetchBrand,
  fetchCategory,
  fetchProduct,
  fetchQuery,
  fetchResults,
  instanceId,
  searchComponentId,
  term,
  ...view
}: CommonProps & SearchSettings) {
  const settings = { fetchBrand, fetchCategory, fetchProduct, fetchQuery, fetchResults };
  return (
    <AnchorView {...view}>
      <SearchProvider {...settings} instanceId={instanceId} searchComponentId={searchComponentId} term={term}>
        {children}
      </SearchProvider>
    </AnchorView>
  );
}

export const SearchZone = bindComponent(BaseSearchZone, {
  fetchBrand: 'boolean',
  fetchCategory: 'boolean',
  fetchProduct: 'boolean',
  fetchQuery: 'boolean',
  fetchResults: 'boolean',
  term: 'text',
  searchComponentId: 'text',
});
