import { keys } from '@/i18n/i18n';
import { titled } from '@/navigation/home/stackOptions';
import { definePlaceholder } from '@/screens/placeholders/definePlaceholder';

export default definePlaceholder({
  options: titled(() => keys.screenTitles.tabs.bag),
  title: 'Bag',
  line: 'The bag, opened from another screen.',
  links: { Checkout: '/cart/checkout-webview' },
});
