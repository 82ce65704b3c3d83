import { keys } from '@/i18n/i18n';
import { withTopBar } from '@/navigation/home/stackOptions';
import { definePlaceholder } from '@/screens/placeholders/definePlaceholder';

export default definePlaceholder({
  options: withTopBar(() => keys.screenTitles.brands),
  title: 'Brands',
  line: 'Every brand from A to Z.',
  links: { Collection: '/shop/pindex/new-arrivals' },
});
