import { keys } from '@/i18n/i18n';
import { withTopBar } from '@/navigation/home/stackOptions';
import { definePlaceholder } from '@/screens/placeholders/definePlaceholder';

export default definePlaceholder({
  options: withTopBar(() => keys.id.favorites.title),
  title: 'Favorites',
  line: 'The wishlist.',
  links: { Product: '/shop/PDP/linen-shirt' },
});
