import { findCollection } from '@services/seed/collections';
import type { MenuRow } from '@services/seed/data/menus.data';
import { localize } from '@services/seed/localizedText';
import { menus } from '@services/seed/menus';
import { pages } from '@services/seed/pages';
import { findProduct } from '@services/seed/products';
import type { RequestContext } from '../context';
import { getId } from '../store';

/** Returns the type and the id of a menu item's target, from its path on the web site. */
function findTarget({ store }: RequestContext, path: string): { type: string; resourceId: string | null } {
  const [folder, handle = ''] = path.split('/');
  switch (folder) {
    case 'collections': {
      const collection = findCollection(handle);
      return {
        type: 'COLLECTION',
        resourceId: collection ? getId(store, 'Collection', collection.number) : null,
      };
    }
    case 'products': {
      const product = findProduct(handle);
      return { type: 'PRODUCT', resourceId: product ? getId(store, 'Product', product.number) : null };
    }
    case 'pages': {
      const page = pages.find((candidate) => candidate.handle === handle);
      return { type: 'PAGE', resourceId: page ? getId(store, 'Page', page.number) : null };
    }
    default:
      return { type: 'HTTP', resourceId: null };
  }
}

export function menuNode(context: RequestContext, handle: string) {
  const rows = menus[handle];
  if (!rows) return null;
  const number = Object.keys(menus).indexOf(handle) + 1;
  let count = 0;
  const itemNode = ({ title, to, tags = [], items = [] }: MenuRow): object => {
    count += 1;
    return {
      id: getId(context.store, 'MenuItem', number * 1000 + count),
      title: localize(context, title),
      ...(to ? findTarget(context, to) : { type: 'HTTP', resourceId: null }),
      url: to ? `${context.websiteUrl}/${to}` : null,
      tags,
      items: items.map(itemNode),
    };
  };
  return { id: getId(context.store, 'Menu', number), handle, items: rows.map(itemNode) };
}
