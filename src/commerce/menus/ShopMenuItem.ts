import type { ItemFragment } from '@/commerce/storefront/menus.generated';
import { g } from '@/core/guards/g';

/** An item of one of the shop's menus, with its subitems. */
export type ShopMenuItem = ItemFragment & { items?: readonly ShopMenuItem[] };

const isText = g.string();
const isItem = g.object({
  id: isText,
  resourceId: isText.nullable(),
  tags: g.array(isText),
  title: isText,
  type: isText,
  url: isText.nullable(),
});
const hasItems = g.object({ items: g.array() });

/** Guards items from a link or from the device's storage. */
export const isShopMenuItem = (value: unknown): value is ShopMenuItem =>
  isItem(value) && (!hasItems(value) || value.items.every((item) => isShopMenuItem(item)));
