import type { ItemFragment } from '@/commerce/storefront/menus.generated';
import { g } from '@/core/guards/g';

/** An entry of one of the shop's menus, with its subentries. */
export type ShopMenuItem = ItemFragment & { items?: readonly ShopMenuItem[] };

const isText = g.string();
const isEntry = g.object({
  id: isText,
  resourceId: isText.nullable(),
  tags: g.array(isText),
  title: isText,
  type: isText,
  url: isText.nullable(),
});
const hasEntries = g.object({ items: g.array() });

/** Guards entries from a link or from the device's storage. */
export const isShopMenuItem = (value: unknown): value is ShopMenuItem =>
  isEntry(value) && (!hasEntries(value) || value.items.every((item) => isShopMenuItem(item)));
