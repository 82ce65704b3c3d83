import { focusTextField } from '@platform/controls/focusTextField';
import { Image, TextInput, View } from 'react-native';
import { LeftCaretIcon } from '@/components/ui/CaretIcons';
import { IconButton } from '@/components/ui/IconButton';
import { i18n, keys } from '@/i18n/i18n';
import { MENU_MARGIN } from '@/screens/shop/menu/menuMargin';
import { fonts } from '@/theme/fonts';
import { assetsImages } from '@/theme/images/assetsImages';
import { createStyles, useStyles } from '@/theme/styles';
import type { Search } from './useSearch';

type Props = Pick<
  Search,
  | 'handleSearchBarChange'
  | 'handleSearchBarClear'
  | 'handleSearchBarFocus'
  | 'searchBarInput'
  | 'searchBarRef'
> & {
  autoFocus?: boolean;
  /** Closes the search. Without it there is no back button. */
  onCancel?: () => void;
  onSubmit: () => void;
};

/** The text field of the search, with its buttons. */
export function SearchField({
  autoFocus,
  onCancel,
  onSubmit,
  searchBarInput,
  searchBarRef,
  ...field
}: Props) {
  const { palette, styles } = useStyles(stylesFactory);
  const isBlank = searchBarInput.trim() === '';
  const clear = () => {
    field.handleSearchBarClear();
    // Keeps the focus, so that the shopper can type the next word.
    if (searchBarRef.current) focusTextField(searchBarRef.current);
  };
  return (
    <View style={styles.row}>
      {onCancel && (
        <IconButton label={i18n.string(keys.accessibility.cancelSearch)} onPress={onCancel}>
          <LeftCaretIcon color={palette.iconPrimary} height={10} width={6} />
        </IconButton>
      )}
      <View style={styles.box}>
        <TextInput
          accessibilityHint={i18n.string(keys.accessibilityHint.searchBar)}
          accessibilityLabel={i18n.string(keys.accessibility.searchBar)}
          autoCapitalize="none"
          autoFocus={autoFocus}
          onChangeText={field.handleSearchBarChange}
          onFocus={field.handleSearchBarFocus}
          onSubmitEditing={onSubmit}
          placeholder={i18n.string(keys.shop.searchPlaceholder)}
          placeholderTextColor={palette.textPlaceholder}
          ref={searchBarRef}
          returnKeyType="search"
          role="searchbox"
          style={styles.input}
          underlineColorAndroid="transparent"
          value={searchBarInput}
        />
        {searchBarInput !== '' && (
          <IconButton label={i18n.string(keys.accessibility.clearBtn)} onPress={clear}>
            <Image source={assetsImages.clearIcon} style={styles.icon} />
          </IconButton>
        )}
        <IconButton disabled={isBlank} label={i18n.string(keys.accessibility.searchBtn)} onPress={onSubmit}>
          <Image source={assetsImages.searchIcon} style={styles.icon} />
        </IconButton>
      </View>
    </View>
  );
}

const stylesFactory = createStyles(({ systemBackgroundSecondary, textPrimary }) => ({
  row: {
    alignItems: 'center',
    columnGap: 18,
    flexDirection: 'row',
    height: 72,
    paddingHorizontal: MENU_MARGIN,
  },
  box: {
    alignItems: 'center',
    backgroundColor: systemBackgroundSecondary,
    columnGap: 16,
    flex: 1,
    flexDirection: 'row',
    paddingHorizontal: 16,
  },
  input: {
    color: textPrimary,
    flex: 1,
    fontFamily: fonts['secondary-regular'],
    fontSize: 12,
    height: 40,
    // Browsers give inputs a default width.
    minWidth: 0,
    outlineStyle: 'solid',
    outlineWidth: 0,
    padding: 0,
  },
  icon: { height: 18, width: 18 },
}));
