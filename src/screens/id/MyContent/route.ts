import { keys } from '@/i18n/i18n';
import { defineScreen } from '@/navigation/defineScreen';
import { withTitleOnly } from '@/navigation/home/stackOptions';

export default defineScreen({
  load: () => import('./MyContent'),
  theme: 'dark',
  options: withTitleOnly(() => keys.id.content.title),
});
