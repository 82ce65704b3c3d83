import { keys } from '@/i18n/i18n';
import { titled } from '@/navigation/home/stackOptions';
import { definePlaceholder } from '@/screens/placeholders/definePlaceholder';

export default definePlaceholder({
  options: titled(() => keys.screenTitles.search),
  title: 'Search',
  line: 'Products that match a search.',
  links: { Product: '/shop/PDP/linen-shirt' },
});
