import { KeyboardAvoidingView } from 'react-native';
import { type ModalControls, makeModal } from '@/navigation/modals/modalTypes';
import { createStyles, useStyles } from '@/theme/styles';
import { SearchField } from './SearchField';
import { SearchOffers } from './SearchOffers';
import { useSearch } from './useSearch';

/** The shop's search as a modal. The results open after the modal has closed. */
export const SearchModal = makeModal(({ resolve }: ModalControls<void>) => {
  const { styles } = useStyles(stylesFactory);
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
    <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={100} style={styles.page}>
      <SearchField {...search} autoFocus onCancel={close} onSubmit={() => closeThen(handleSearchBarSubmit)} />
      <SearchOffers
        {...search}
        onPress={(title) => closeThen(() => handleSearchSuggestionPress(title))}
        onProductPress={close}
      />
    </KeyboardAvoidingView>
  );
});

const stylesFactory = createStyles(({ systemBackgroundPrimary }) => ({
  page: { backgroundColor: systemBackgroundPrimary, flex: 1 },
}));
