import { g } from '@/core/guards/g';
import { defineScreen } from '@/navigation/defineScreen';
import { withTopBarTitle } from '@/navigation/screenOptions';

export default defineScreen({
  load: () => import('./Offer'),
  params: g.object({ offerId: g.string() }),
  options: () => withTopBarTitle(''),
});
