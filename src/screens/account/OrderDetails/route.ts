import { g } from '@/core/guards/g';
import { defineScreen } from '@/navigation/defineScreen';
import { getOrderScreenOptions } from '@/screens/account/orderScreenOptions';

export default defineScreen({
  load: () => import('./OrderDetails'),
  theme: 'dark',
  params: g.object({
    orderId: g.string(),
    orderNumber: g.optional().string(),
    shopifyId: g.optional().string(),
  }),
  options: getOrderScreenOptions,
});
