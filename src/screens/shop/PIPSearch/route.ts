import { g } from '@/core/guards/g';
import { keys } from '@/i18n/i18n';
import { defineScreen } from '@/navigation/defineScreen';
import { withoutTopBar } from '@/navigation/home/stackOptions';

export default defineScreen({
  load: () => import('./PIPSearch'),
  params: g.object({ keyword: g.optional().unknown() }),
  options: withoutTopBar(() => keys.screenTitles.search),
});
