import { keys } from '@/i18n/i18n';
import { titled } from '@/navigation/home/stackOptions';
import { definePlaceholder } from '@/screens/placeholders/definePlaceholder';

export default definePlaceholder({
  options: titled(() => keys.screenTitles.shop),
  title: 'Collection',
  line: 'The products of a collection.',
  links: { Product: '/shop/PDP/linen-shirt' },
});
