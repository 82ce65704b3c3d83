import { g } from '@/core/guards/g';
import { keys } from '@/i18n/i18n';
import { defineScreen } from '@/navigation/defineScreen';
import { withoutTopBar } from '@/navigation/home/stackOptions';

export default defineScreen({
  load: () => import('./PIP'),
  params: g.object({
    categoryId: g.string().optional(),
    product_type: g.optional().unknown(),
    refinements: g.optional().unknown(),
  }),
  options: withoutTopBar(() => keys.screenTitles.shop),
});
