import { g } from '@/core/guards/g';
import { keys } from '@/i18n/i18n';
import { defineScreen } from '@/navigation/defineScreen';
import { withoutTopBar } from '@/navigation/home/stackOptions';

export default defineScreen({
  load: () => import('./DiscoverStory'),
  params: g.object({ id: g.string() }),
  options: withoutTopBar(() => keys.screenTitles.tabs.discover),
});
