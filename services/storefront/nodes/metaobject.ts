import { localSettings } from '@config/local';
import { findCollection } from '@services/seed/collections';
import { type LocalizedText, localize } from '@services/seed/localizedText';
import { type Field, type Metaobject, metaobjects } from '@services/seed/metaobjects';
import { findProduct } from '@services/seed/products';
import { daysAgo, type RequestContext } from '../scope';
import { getId } from '../store';
import { mediaImageNode } from './image';

/** The prefix for the types of the loyalty back-end's records. */
const BACKEND_PREFIX = `app--${localSettings(0).VOSK_PLATFORM_APP_ID}--`;

export const getTypeName = ({ type, isBackend }: Metaobject) => (isBackend ? BACKEND_PREFIX + type : type);

export const metaobjectId = ({ store }: RequestContext, metaobject: Metaobject) =>
  getId(store, 'Metaobject', metaobjects.indexOf(metaobject) + 1);

const isText = (field: Field): field is LocalizedText => Array.isArray(field);

function fieldNode(scope: RequestContext, key: string, field: Field) {
  const referenceField = (type: string, node: { id: string } | undefined) => ({
    key,
    type,
    value: node?.id ?? null,
    reference: node ?? null,
  });
  if (typeof field === 'string')
    return { key, type: 'single_line_text_field', value: field, reference: null };
  if (isText(field))
    return { key, type: 'single_line_text_field', value: localize(scope, field), reference: null };
  if ('picture' in field) return referenceField('file_reference', mediaImageNode(scope, field.picture));
  if ('product' in field) {
    const product = findProduct(field.product);
    return referenceField(
      'product_reference',
      product && { ...scope.nodes.product(product), id: getId(scope.store, 'Product', product.number) },
    );
  }
  const collection = findCollection(field.collection);
  return referenceField(
    'collection_reference',
    collection && {
      ...scope.nodes.collection(collection),
      id: getId(scope.store, 'Collection', collection.number),
    },
  );
}

export function metaobjectNode(scope: RequestContext, metaobject: Metaobject) {
  const fields = Object.entries(metaobject.fields).map(([key, field]) => ({
    ...fieldNode(scope, key, field),
    references: null,
  }));
  return {
    __typename: 'Metaobject',
    id: metaobjectId(scope, metaobject),
    type: getTypeName(metaobject),
    handle: metaobject.handle,
    updatedAt: daysAgo(3),
    onlineStoreUrl: null,
    seo: null,
    fields,
    field: ({ key }: { key: string }) => fields.find((field) => field.key === key) ?? null,
  };
}
