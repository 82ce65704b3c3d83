import { keys } from '@/i18n/i18n';
import { titled } from '@/navigation/home/stackOptions';
import { definePlaceholder } from '@/screens/placeholders/definePlaceholder';

export default definePlaceholder({
  options: titled(() => keys.screenTitles.tabs.discover),
  title: 'Members’ collection',
  line: 'A collection for members.',
  links: { Product: '/shop/PDP/linen-shirt' },
});
