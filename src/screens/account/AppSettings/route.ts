import { keys } from '@/i18n/i18n';
import { defineScreen } from '@/navigation/defineScreen';
import { withTitle } from '@/navigation/home/stackOptions';

export default defineScreen({
  load: () => import('./AppSettings'),
  options: withTitle(() => keys.accountDetails.appSettings),
});
