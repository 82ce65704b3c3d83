import { g } from '@/core/guards/g';
import { keys } from '@/i18n/i18n';
import { defineScreen } from '@/navigation/defineScreen';
import { withoutTopBar } from '@/navigation/home/stackOptions';

export default defineScreen({
  load: () => import('./MomentDetails'),
  theme: 'dark',
  params: g.object({ momentId: g.string() }),
  options: withoutTopBar(() => keys.id_v2.loyalty.moments.title),
});
