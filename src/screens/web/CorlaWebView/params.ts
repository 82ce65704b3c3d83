import { g } from '@/core/guards/g';
import { isWebPageType, type WebPageType } from '@/navigation/linking/webPageTypes';

/** Guards the parameters of the screen: the page to show, and the query parameters to add to its URL. */
export const isCorlaWebViewParams = g.object({
  type: (type): type is WebPageType | undefined => type === undefined || isWebPageType(type),
  queries: g.record(g.string()).optional(),
});
