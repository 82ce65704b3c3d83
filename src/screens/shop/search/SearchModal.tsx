import { useEffect } from 'react';
import { type ModalControls, makeModal } from '@/navigation/modals/modalTypes';
import { onNavigationStart } from '@/navigation/navigator/homeTab';
import { SearchField } from './SearchField';
import { SearchPanel } from './SearchPanel';
import { useSearch } from './useSearch';

/** The shop's search as a modal. It closes on navigation, since the new screen would open below it. */
export const SearchModal = makeModal(({ resolve }: ModalControls<void>) => {
  const search = useSearch();
  useEffect(() => onNavigationStart(() => resolve()), [resolve]);
  const submit = () => {
    search.handleSearchBarSubmit();
    // The keyboard also submits blank text, which opens no screen.
    resolve();
  };
  return (
    <>
      <SearchField {...search} autoFocus onCancel={() => resolve()} onSubmit={submit} />
      <SearchPanel {...search} onPress={search.handleSearchSuggestionPress} />
    </>
  );
});
