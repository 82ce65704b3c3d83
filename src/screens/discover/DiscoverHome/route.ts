import { keys } from '@/i18n/i18n';
import { titled } from '@/navigation/home/stackOptions';
import { definePlaceholder } from '@/screens/placeholders/definePlaceholder';

export default definePlaceholder({
  options: titled(() => keys.screenTitles.tabs.discover),
  title: 'Discover',
  line: 'Stories from the shop, and what fits you.',
  links: { Story: '/discover/new-season', Collection: '/shop/pindex/new-arrivals', 'Member code': '/id/qr' },
});
