import { keys } from '@/i18n/i18n';
import { titled } from '@/navigation/home/stackOptions';
import { definePlaceholder } from '@/screens/placeholders/definePlaceholder';

export default definePlaceholder({
  options: titled(() => keys.tabTitles.cart),
  title: 'Bag',
  line: 'The bag.',
  links: {
    Checkout: '/cart/checkout-webview',
    Favorites: '/cart/favorites',
    Collection: '/shop/pindex/new-arrivals',
  },
});
