import { type Collection, findCollection } from '@services/seed/collections';
import { collectionImage } from '@services/seed/images';
import { localize } from '@services/seed/localizedText';
import { metaobjects } from '@services/seed/metaobjects';
import type { CollectionProductsArgs } from '@shopify/hydrogen-react/storefront-api-types';
import { paginate } from '../connection';
import { filterProducts, listFilters } from '../filters';
import { daysAgo, type RequestContext } from '../scope';
import { sortProducts } from '../sorting';
import { getId } from '../store';
import { imageNode, mediaImageNode } from './image';
import { createMetafieldResolvers, type Metafields } from './metafield';
import { metaobjectId } from './metaobject';

function collectionMetafields(scope: RequestContext, collection: Collection): Metafields {
  const { store } = scope;
  const record = (type: string) =>
    metaobjects.find((metaobject) => metaobject.type === type && metaobject.handle === collection.handle);
  const [tout, details] = [record('collection_tout'), record('subcollection_data')];
  const pictures =
    collection.products.length && !collection.hasNoImages
      ? [1, 2, 3].map((number) => collectionImage(collection, number))
      : [];
  const images = pictures.map((image) => mediaImageNode(scope, image));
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
          references: () => subcollections.map(scope.nodes.collection),
        }
      : undefined,
    'seed.collection_tout': tout && {
      type: 'list.metaobject_reference',
      value: JSON.stringify([metaobjectId(scope, tout)]),
      references: () => [scope.nodes.metaobject(tout)],
    },
    'seed.subcollection_data': details && {
      type: 'metaobject_reference',
      value: metaobjectId(scope, details),
      reference: () => scope.nodes.metaobject(details),
    },
  };
}

export function collectionNode(scope: RequestContext, collection: Collection) {
  const { store, websiteUrl } = scope;
  const title = localize(scope, collection.title);
  const about = localize(scope, collection.about);
  const products = collection.products.filter((product) => store.products.has(product));
  return {
    __typename: 'Collection',
    id: getId(store, 'Collection', collection.number),
    handle: store.renamed?.[collection.handle] ?? collection.handle,
    title,
    description: about,
    descriptionHtml: about && `<p>${about}</p>`,
    image: products.length ? imageNode(scope, collectionImage(collection, 1)) : null,
    onlineStoreUrl: `${websiteUrl}/collections/${collection.handle}`,
    trackingParameters: null,
    seo: { title, description: about },
    updatedAt: daysAgo(2),
    products: ({ filters, sortKey, reverse, ...page }: CollectionProductsArgs) => {
      const filteredProducts = filterProducts(scope, products, filters ?? []);
      const sorted = sortProducts(scope, filteredProducts, sortKey ?? 'COLLECTION_DEFAULT', reverse ?? false);
      return {
        ...paginate(sorted, ({ handle }) => handle, scope.nodes.product, page),
        filters: () => listFilters(scope, products, filters ?? []),
      };
    },
    ...createMetafieldResolvers(scope, collection.handle, () => collectionMetafields(scope, collection)),
  };
}
