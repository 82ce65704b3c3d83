import { g } from '@/core/guards/g';
import { keys } from '@/i18n/i18n';
import { defineScreen } from '@/navigation/defineScreen';
import { withoutTopBar } from '@/navigation/home/stackOptions';

export default defineScreen({
  load: () => import('./NibbetRedeemQR'),
  params: g.object({ redeem: g.any() }),
  options: withoutTopBar(() => keys.screenTitles.nibbetRedeemQR),
});
