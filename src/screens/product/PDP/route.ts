import { keys } from '@/i18n/i18n';
import { titled } from '@/navigation/home/stackOptions';
import { definePlaceholder } from '@/screens/placeholders/definePlaceholder';

export default definePlaceholder({
  options: titled(() => keys.screenTitles.shop),
  title: 'Product',
  line: 'One product, with its sizes and pictures.',
  links: { Bag: '/shop/cart', Favorites: '/shop/favorites' },
});
