import { keys } from '@/i18n/i18n';
import { defineScreen } from '@/navigation/defineScreen';
import { withTopBar } from '@/navigation/home/stackOptions';

export default defineScreen({
  load: () => import('./MomentsVisited'),
  options: withTopBar(() => keys.id_v2.loyalty.moments.visited),
});
