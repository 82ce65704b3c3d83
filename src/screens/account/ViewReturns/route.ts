import { getOrderOptions } from '@/screens/account/orderOptions';
import { definePlaceholder } from '@/screens/placeholders/definePlaceholder';

export default definePlaceholder({
  options: getOrderOptions,
  title: 'Returns',
  line: 'The returns of an order.',
});
