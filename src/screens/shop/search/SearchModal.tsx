import { useEffect } from 'react';
import { type ModalControls, makeModal } from '@/navigation/modals/modalTypes';
import { onDeparture } from '@/navigation/navigator/homeTab';
import { SearchField } from './SearchField';
import { SearchOffers } from './SearchOffers';
import { useSearch } from './useSearch';

/** The shop's search as a modal. It closes when the shopper goes to a screen, which would otherwise open below it. */
export const SearchModal = makeModal(({ resolve }: ModalControls<void>) => {
  const search = useSearch();
  useEffect(() => onDeparture(() => resolve()), [resolve]);
  return (
    <>
      <SearchField {...search} autoFocus onCancel={() => resolve()} onSubmit={search.handleSearchBarSubmit} />
      <SearchOffers {...search} onPress={search.handleSearchSuggestionPress} />
    </>
  );
});
