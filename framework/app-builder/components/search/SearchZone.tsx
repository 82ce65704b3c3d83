import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { ZoneContent } from '@framework/app-builder/zones/shared/ZoneContent';
import { AnchorView } from '../AnchorView';
import type { CommonProps } from '../commonProps';
import { type SearchSettings, useSearchProviderLogic } from './useSearchProviderLogic';

const TAGS = ['SearchZone', 'success'];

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
  const { loadingState, zoneValue } = useSearchProviderLogic({
    fetchBrand,
    fetchCategory,
    fetchProduct,
    fetchQuery,
    fetchResults,
    instanceId,
    searchComponentId,
    term,
  });
  return (
    <AnchorView {...view}>
      <ZoneContent items={zoneValue.results?.products} status={loadingState} tags={TAGS} value={zoneValue}>
        {children}
      </ZoneContent>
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
