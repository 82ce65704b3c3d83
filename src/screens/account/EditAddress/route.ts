import { g } from '@/core/guards/g';
import { keys } from '@/i18n/i18n';
import { defineScreen } from '@/navigation/defineScreen';
import { withTopBar } from '@/navigation/home/stackOptions';

export default defineScreen({
  load: () => import('./EditAddress'),
  params: g.object({ addressId: g.string() }),
  options: withTopBar(() => keys.accountDetails.editAddress),
});
