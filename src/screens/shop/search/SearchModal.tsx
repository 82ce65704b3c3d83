import { type ModalControls, makeModal } from '@/navigation/modals/modalTypes';
import { SearchField } from './SearchField';
import { SearchOffers } from './SearchOffers';
import { useSearch } from './useSearch';

/** The shop's search as a modal. The results open after the modal has closed. */
export const SearchModal = makeModal(({ resolve }: ModalControls<void>) => {
  const search = useSearch();
  const { handleSearchBarCancel, handleSearchBarSubmit, handleSearchSuggestionPress } = search;

  const close = () => {
    handleSearchBarCancel();
    resolve();
  };
  const closeThen = (next: () => void) => {
    resolve();
    setTimeout(next, 0);
  };
  return (
    <>
      <SearchField {...search} autoFocus onCancel={close} onSubmit={() => closeThen(handleSearchBarSubmit)} />
      <SearchOffers
        {...search}
        onPress={(title) => closeThen(() => handleSearchSuggestionPress(title))}
        onProductPress={close}
      />
    </>
  );
});
