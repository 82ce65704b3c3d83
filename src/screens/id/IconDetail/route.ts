import { g } from '@/core/guards/g';
import { keys } from '@/i18n/i18n';
import { defineScreen } from '@/navigation/defineScreen';
import { withoutTopBar } from '@/navigation/home/stackOptions';

export default defineScreen({
  load: () => import('./IconDetail'),
  theme: 'dark',
  params: g.object({ offerId: g.string() }),
  options: withoutTopBar(() => keys.screenTitles.myIcons),
});
