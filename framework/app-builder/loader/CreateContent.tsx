import { EngagementContext } from '@framework/engagement/render/contexts';
import { useConditionalAction } from '@framework/engagement/render/presses';
import { isTransient } from '@framework/http/isTransient';
import { useLoadWithRetry } from '@framework/http/useLoadWithRetry';
import { useReportLoading } from '@platform/layout/loadingContext';
import { isAxiosError } from 'axios';
import { startTransition, useContext, useEffect, useEffectEvent, useMemo, useState } from 'react';
import { View } from 'react-native';
import { PageFeedContext } from '../components/feed';
import { loadPage, type PageRequest } from './loadPage';
import { PageStoreProvider } from './PageStoreProvider';
import { PageTree } from './PageTree';
import { getBaseName, InvalidPageError, type PageNode } from './readPage';

/** Returns whether a retry may succeed. */
const canRetry = (error: unknown) =>
  isAxiosError(error) ? isTransient(error) : error instanceof InvalidPageError;

/**
 * Loads a page once, even if `request` changes. After a failure, it is retried with a backoff, and also when the shopper
 * returns, unless the service is busy.
 */
function useLoadedPage(request: PageRequest): PageNode | undefined {
  const [page, setPage] = useState<PageNode | 'failed'>();
  useReportLoading({ isLoading: !page });
  const { loadNow } = useLoadWithRetry(async () => {
    try {
      const loaded = await loadPage(request);
      // A transition keeps the screen responsive while the page renders, since it may be animating.
      startTransition(() => setPage(loaded));
      return 'done';
    } catch (failure) {
      setPage('failed');
      const message = failure instanceof Error ? failure.message : String(failure);
      console.error('An error has occurred', `The following error has occured ${message}`);
      // Deliberately unhandled, so that crash reports include it.
      void Promise.reject(new Error(message));
      return canRetry(failure) ? { failure } : 'done';
    }
  });
  const load = useEffectEvent(() => void loadNow());
  useEffect(() => load(), []);
  return page === 'failed' ? undefined : page;
}

/** Returns whether a page contains only the app's own components, which need no store. */
const containsOnlyPortals = ({ childObjects = [] }: PageNode) =>
  childObjects.every(({ type }) => getBaseName(type) === 'PortalOutlet');

function renderPage(root: PageNode) {
  const rendered = <PageTree {...root} />;
  return containsOnlyPortals(root) ? rendered : <PageStoreProvider>{rendered}</PageStoreProvider>;
}

type Props = {
  cid?: string;
  options?: { appId?: number | string | null; screenId?: number | string | null };
};

const MISSING = -1;

/** A block of a post that shows a published page. */
export function CreateContent({ cid, options }: Props) {
  const { dynamicData, feedType, handleAction, handleBackPress } = useContext(EngagementContext);
  const press = useConditionalAction({ ignoresCard: true });
  // Counts the press for the post, as in its other blocks.
  const openLink =
    handleAction &&
    ((url: string) =>
      press({ type: 'deep-link', value: url, componentId: cid, feedType, reportsClicks: true }));
  const appId = options?.appId ?? MISSING;
  const screenId = options?.screenId ?? MISSING;
  const root = useLoadedPage({ appId, screenId });
  // The page does not re-render with its block, whose data changes often.
  const page = useMemo(() => root && renderPage(root), [root]);
  if (appId === MISSING || screenId === MISSING) {
    console.error('screenId and/or createPropertyId not provided by component');
    return <View />;
  }
  if (!page) return <View />;
  return <PageFeedContext value={{ dynamicData, goBack: handleBackPress, openLink }}>{page}</PageFeedContext>;
}
