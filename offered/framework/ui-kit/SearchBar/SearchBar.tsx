import { kitI18n, translationKeys } from '@offered/framework/ui-kit/translation/kitI18n';
import { BaseSearchBar, type SearchBarProps } from './BaseSearchBar';

const { clear, search } = translationKeys.tarvik.search.actions;

const labels = {
  cancel: 'Cancel search',
  clear: kitI18n.string(clear.actionBtn),
  locate: 'Locate me',
  search: (value: string) => kitI18n.string(search.accessibilityLabel, { value }),
};

export function SearchBar(props: SearchBarProps) {
  // Page layouts may contain `value`, which only the app's search bar supports.
  return <BaseSearchBar {...props} labels={labels} value={undefined} />;
}
