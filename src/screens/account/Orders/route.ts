import { keys } from '@/i18n/i18n';
import { titled } from '@/navigation/home/stackOptions';
import { definePlaceholder } from '@/screens/placeholders/definePlaceholder';

export default definePlaceholder({
  options: titled(() => keys.screenTitles.orderHistory),
  title: 'Orders',
  line: 'Past orders.',
  links: { Order: '/account/order/1001?orderNumber=1001' },
});
