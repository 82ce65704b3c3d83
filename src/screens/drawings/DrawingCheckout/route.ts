import { isOwnUrl } from '@framework/env/isOwnUrl';
import { g } from '@/core/guards/g';
import { keys } from '@/i18n/i18n';
import { defineScreen } from '@/navigation/defineScreen';
import { withoutTopBar } from '@/navigation/home/stackOptions';

const isOwnUrlParam = (value: unknown): value is string => typeof value === 'string' && isOwnUrl(value);

export default defineScreen({
  load: () => import('./DrawingCheckout'),
  params: g.object({ drawingId: g.optional(g.any()), uri: isOwnUrlParam }),
  options: withoutTopBar(() => keys.screenTitles.checkout),
});
