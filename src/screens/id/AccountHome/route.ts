import { keys } from '@/i18n/i18n';
import { titled } from '@/navigation/home/stackOptions';
import { definePlaceholder } from '@/screens/placeholders/definePlaceholder';

export default definePlaceholder({
  options: titled(() => keys.id.tabs.loyalty),
  title: 'Loyalty',
  line: 'The member’s card, points and settings.',
  links: {
    'Account details': '/account/details',
    Orders: '/account/orders',
    Favorites: '/account/favorites',
    'App icons': '/id/myicons',
    'Help page': '/faq',
  },
});
