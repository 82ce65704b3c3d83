import { keys } from '@/i18n/i18n';
import { titled } from '@/navigation/home/stackOptions';
import { definePlaceholder } from '@/screens/placeholders/definePlaceholder';

export default definePlaceholder({
  options: titled(() => keys.screenTitles.shop),
  title: 'Department',
  line: 'One department and its menu.',
  links: { Collection: '/shop/pindex/new-arrivals' },
});
