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
  const submit = () => {
    search.handleSearchBarSubmit();
    // The keyboard also submits a blank text, which leads to no screen.
    resolve();
  };
  return (
    <>
      <SearchField {...search} autoFocus onCancel={() => resolve()} onSubmit={submit} />
      <SearchOffers {...search} onPress={search.handleSearchSuggestionPress} />
    </>
  );
});
