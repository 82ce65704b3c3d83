import { g } from '@/core/guards/g';
import { keys } from '@/i18n/i18n';
import { defineScreen } from '@/navigation/defineScreen';
import { withoutTopBar } from '@/navigation/home/stackOptions';

export default defineScreen({
  load: () => import('./ID'),
  theme: 'dark',
  params: g.object({ idTab: g.any(), initialSection: g.any() }),
  options: withoutTopBar(() => keys.id.tabs.loyalty),
});
