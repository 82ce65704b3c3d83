import { kitI18n, translationKeys } from '@framework/ui-kit/translation/kitI18n';
import { Bar, type SearchBarProps } from './Bar';

const { accessibilityLabel } = translationKeys.tarvik.search.actions.search;

const labels = {
  cancel: 'Cancel search',
  locate: 'Locate me',
  search: (value: string) => kitI18n.string(accessibilityLabel, { value }),
};

export function SearchBar(props: SearchBarProps) {
  // A page's layout may name what only the app's bar knows.
  return <Bar {...props} labels={labels} value={undefined} />;
}
