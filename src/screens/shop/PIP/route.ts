import { g } from '@/core/guards/g';
import { keys } from '@/i18n/i18n';
import { defineScreen } from '@/navigation/defineScreen';
import { withTitleOnly } from '@/navigation/home/stackOptions';

export default defineScreen({
  load: () => import('./PIP'),
  params: g.object({
    categoryId: g.string().optional(),
    product_type: g.optional().unknown(),
    refinements: g.optional().unknown(),
  }),
  options: withTitleOnly(() => keys.screenTitles.shop),
});
