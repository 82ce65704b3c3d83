import { i18n, keys } from '@/i18n/i18n';
import { withRouteTitle } from '@/navigation/screenOptions';
import { definePlaceholder } from '@/screens/placeholders/definePlaceholder';

export default definePlaceholder({
  options: () => withRouteTitle(i18n.string(keys.screenTitles.createAccount)),
  title: 'Create account',
  line: 'Asks a new member for a name.',
});
