import { g } from '@/core/guards/g';
import { keys } from '@/i18n/i18n';
import { defineScreen } from '@/navigation/defineScreen';
import { withoutTopBar } from '@/navigation/home/stackOptions';

const isStringOrNumber = (value: unknown): value is string | number | undefined =>
  value === undefined || typeof value === 'string' || typeof value === 'number';

export default defineScreen({
  load: () => import('./PDP'),
  params: g.object({
    /** The product's handle or id, from the path. `productId`, from the query string, takes precedence. */
    id: g.string().optional(),
    productId: isStringOrNumber,
    /** The collection that the shopper comes from. */
    categoryId: isStringOrNumber,
  }),
  options: withoutTopBar(() => keys.screenTitles.shop),
});
