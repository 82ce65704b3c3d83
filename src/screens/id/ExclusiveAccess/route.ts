import { keys } from '@/i18n/i18n';
import { defineScreen } from '@/navigation/defineScreen';
import { withoutTopBar } from '@/navigation/home/stackOptions';

export default defineScreen({
  load: () => import('./ExclusiveAccess'),
  theme: 'dark',
  options: withoutTopBar(() => keys.id_v2.loyalty.exclusiveAccess.title),
});
