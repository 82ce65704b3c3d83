import { g } from '@/core/guards/g';
import { keys } from '@/i18n/i18n';
import { defineScreen } from '@/navigation/defineScreen';
import { withoutTopBar } from '@/navigation/home/stackOptions';

export default defineScreen({
  load: () => import('./QR'),
  params: g.object({
    /** Whether to open the scanner instead of the member's own code. */
    scan: g.any(),
  }),
  options: withoutTopBar(() => keys.id.user.yourQrCode),
});
