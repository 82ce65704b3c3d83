import { i18n, keys } from '@/i18n/i18n';
import { defineScreen } from '@/navigation/defineScreen';
import { withRouteTitle } from '@/navigation/screenOptions';

export default defineScreen({
  load: () => import('./CreateAccount'),
  options: () => withRouteTitle(i18n.string(keys.screenTitles.createAccount)),
});
