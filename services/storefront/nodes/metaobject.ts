import { localSettings } from '@config/local';
import { type LocalizedText, localize } from '@services/seed/localizedText';
import { type Field, type Metaobject, metaobjects } from '@services/seed/metaobjects';
import { findProduct } from '@services/seed/products';
import type { RequestContext } from '../context';
import { getId } from '../store';
import { mediaImageNode } from './image';
import { productNode } from './product';

/** The prefix for the types of the loyalty back-end's records. */
const BACKEND_PREFIX = `app--${localSettings(0).VOSK_PLATFORM_APP_ID}--`;

export const getTypeName = ({ type, isBackend }: Metaobject) => (isBackend ? BACKEND_PREFIX + type : type);

export const metaobjectId = ({ store }: RequestContext, metaobject: Metaobject) =>
  getId(store, 'Metaobject', metaobjects.indexOf(metaobject) + 1);

const isText = (field: Field): field is LocalizedText => Array.isArray(field);

function fieldNode(context: RequestContext, key: string, field: Field) {
  if (typeof field === 'string') return { key, value: field, reference: null };
  if (isText(field)) return { key, value: localize(context, field), reference: null };
  const product = 'product' in field ? findProduct(field.product) : undefined;
  const reference =
    'picture' in field ? mediaImageNode(context, field.picture) : product && productNode(context, product);
  return { key, value: reference?.id ?? null, reference: reference ?? null };
}

export const metaobjectNode = (context: RequestContext, metaobject: Metaobject) => ({
  __typename: 'Metaobject',
  id: metaobjectId(context, metaobject),
  handle: metaobject.handle,
  fields: Object.entries(metaobject.fields).map(([key, field]) => fieldNode(context, key, field)),
});
