import { type Collection, findCollection } from '@services/seed/collections';
import { collectionImage } from '@services/seed/images';
import { localize } from '@services/seed/localizedText';
import { metaobjects } from '@services/seed/metaobjects';
import type { CollectionProductsArgs } from '@shopify/hydrogen-react/storefront-api-types';
import { paginate } from '../connection';
import { daysAgo, type RequestContext } from '../context';
import { filterProducts, listFilters } from '../filters';
import { sortProducts } from '../sorting';
import { getId } from '../store';
import { imageNode, mediaImageNode } from './image';
import { createMetafieldsField, type Metafields } from './metafield';
import { metaobjectId, metaobjectNode } from './metaobject';
import { collectionSummary, productNode } from './product';

function collectionMetafields(context: RequestContext, collection: Collection): Metafields {
  const { store } = context;
  const record = (type: string) =>
    metaobjects.find((metaobject) => metaobject.type === type && metaobject.handle === collection.handle);
  const [tout, details] = [record('collection_tout'), record('subcollection_data')];
  const pictures =
    collection.products.length && !collection.hasNoImages
      ? [1, 2, 3].map((number) => collectionImage(collection, number))
      : [];
  const images = pictures.map((image) => mediaImageNode(context, image));
  const [first] = images;
  const subcollections = collection.subcollections.flatMap((handle) => findCollection(handle) ?? []);
  return {
    'seed.nav_image': first && { type: 'file_reference', value: first.id, reference: () => first },
    'seed.nav_images': first && {
      type: 'list.file_reference',
      value: JSON.stringify(images.map(({ id }) => id)),
      references: () => images,
    },
    'seed.related_collections_linklist': collection.relatedMenu
      ? { type: 'single_line_text_field', value: collection.relatedMenu }
      : undefined,
    'seed.subcollections': subcollections.length
      ? {
          type: 'list.collection_reference',
          value: JSON.stringify(subcollections.map(({ number }) => getId(store, 'Collection', number))),
          references: () => subcollections.map((subcollection) => collectionNode(context, subcollection)),
        }
      : undefined,
    'seed.collection_tout': tout && {
      type: 'list.metaobject_reference',
      value: JSON.stringify([metaobjectId(context, tout)]),
      references: () => [metaobjectNode(context, tout)],
    },
    'seed.subcollection_data': details && {
      type: 'metaobject_reference',
      value: metaobjectId(context, details),
      reference: () => metaobjectNode(context, details),
    },
  };
}

export function collectionNode(context: RequestContext, collection: Collection): object {
  const about = localize(context, collection.about);
  const products = collection.products.filter((product) => context.store.products.has(product));
  return {
    ...collectionSummary(context, collection),
    description: about,
    descriptionHtml: about && `<p>${about}</p>`,
    image: products.length ? imageNode(context, collectionImage(collection, 1)) : null,
    updatedAt: daysAgo(2),
    products: ({ filters, sortKey, reverse, ...page }: CollectionProductsArgs) => {
      const filteredProducts = filterProducts(context, products, filters ?? []);
      const sorted = sortProducts(
        context,
        filteredProducts,
        sortKey ?? 'COLLECTION_DEFAULT',
        reverse ?? false,
      );
      return {
        ...paginate(sorted, (product) => productNode(context, product), page),
        filters: () => listFilters(context, products, filters ?? []),
      };
    },
    metafields: createMetafieldsField(context, collection.handle, () =>
      collectionMetafields(context, collection),
    ),
  };
}
