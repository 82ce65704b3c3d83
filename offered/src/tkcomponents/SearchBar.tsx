import {
  type SearchBarProps as BaseProps,
  BaseSearchBar,
} from '@offered/framework/ui-kit/SearchBar/BaseSearchBar';
import type { TextInput, View } from 'react-native';
import { i18n, keys } from '@/i18n/i18n';
import { assetsImages } from '@/theme/images/assetsImages';

type OnFocusChange = (input: TextInput | null, container: View | null) => void;

export type SearchBarProps = Omit<BaseProps, 'onBlur' | 'onFocus'> & {
  onBlur?: OnFocusChange;
  onFocus?: OnFocusChange;
  /** The displayed text, which may differ from the searched one. */
  value?: string;
};

/** The UI kit's search bar, in the shopper's language and with the app's icons. */
export function SearchBar({ clearIcon = assetsImages.clearIcon, onBlur, onFocus, ...props }: SearchBarProps) {
  const { accessibility, tarvik } = keys;
  return (
    <BaseSearchBar
      {...props}
      clearIcon={clearIcon}
      labels={{
        cancel: i18n.string(accessibility.cancelSearch),
        clear: i18n.string(accessibility.clearBtn),
        locate: i18n.string(accessibility.locateMe),
        search: (value) => i18n.string(tarvik.search.actions.search.accessibilityLabel, { value }),
      }}
      onBlur={(input, container) => onBlur?.(input.current, container.current)}
      onFocus={(input, container) => onFocus?.(input.current, container.current)}
    />
  );
}
