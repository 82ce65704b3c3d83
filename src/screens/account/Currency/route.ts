import { g } from '@/core/guards/g';
import { keys } from '@/i18n/i18n';
import { defineScreen } from '@/navigation/defineScreen';
import { withoutTopBar } from '@/navigation/home/stackOptions';

export default defineScreen({
  load: () => import('./Currency'),
  params: g.object({ isForBag: g.optional(g.any()) }),
  options: withoutTopBar(() => keys.accountDetails.currency),
});
