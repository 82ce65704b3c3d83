import type { Page } from '@services/seed/pages';
import { text } from '@services/seed/text';
import { daysAgo, type Scope } from '../scope';
import { getId } from '../store';
import { getMetafields } from './metafield';

export function pageNode(scope: Scope, { number, handle, title, body }: Page) {
  const content = text(scope, body);
  return {
    __typename: 'Page',
    id: getId(scope.store, 'Page', number),
    handle,
    title: text(scope, title),
    body: `<p>${content}</p>`,
    bodySummary: content,
    createdAt: daysAgo(600),
    updatedAt: daysAgo(30),
    onlineStoreUrl: `${scope.website}/pages/${handle}`,
    trackingParameters: null,
    seo: null,
    ...getMetafields(scope, `page/${handle}`, () => ({})),
  };
}
