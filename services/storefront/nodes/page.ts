import { localize } from '@services/seed/localizedText';
import type { Page } from '@services/seed/pages';
import type { RequestContext } from '../scope';
import { getId } from '../store';
import { noMetafields } from './metafield';

export const pageNode = (scope: RequestContext, { number, handle, title }: Page) => ({
  __typename: 'Page',
  id: getId(scope.store, 'Page', number),
  handle,
  title: localize(scope, title),
  onlineStoreUrl: `${scope.websiteUrl}/pages/${handle}`,
  metafields: noMetafields,
});
