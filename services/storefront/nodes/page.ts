import { localize } from '@services/seed/localizedText';
import type { Page } from '@services/seed/pages';
import { daysAgo, type RequestContext } from '../scope';
import { getId } from '../store';
import { createMetafieldResolvers } from './metafield';

export function pageNode(scope: RequestContext, { number, handle, title, body }: Page) {
  const content = localize(scope, body);
  return {
    __typename: 'Page',
    id: getId(scope.store, 'Page', number),
    handle,
    title: localize(scope, title),
    body: `<p>${content}</p>`,
    bodySummary: content,
    createdAt: daysAgo(600),
    updatedAt: daysAgo(30),
    onlineStoreUrl: `${scope.websiteUrl}/pages/${handle}`,
    trackingParameters: null,
    seo: null,
    ...createMetafieldResolvers(scope, `page/${handle}`, () => ({})),
  };
}
