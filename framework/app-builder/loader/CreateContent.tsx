import { EngagementContext } from '@framework/engagement/render/contexts';
import { useConditionalAction } from '@framework/engagement/render/useConditionalAction';
import { useContext, useMemo } from 'react';
import { View } from 'react-native';
import { PageFeedContext } from '../components/pageFeed';
import { getBaseName, type PageNode } from './PageNode';
import { PageStoreProvider } from './PageStoreProvider';
import { PageTree } from './PageTree';
import { useLoadedPage } from './useLoadedPage';

type Props = {
  cid?: string;
  options?: { appId?: number | string | null; screenId?: number | string | null };
};

const MISSING = -1;

/** Returns whether a page contains only the app's own components, which need no store. */
const containsOnlyPortals = ({ childObjects = [] }: PageNode) =>
  childObjects.every(({ type }) => getBaseName(type) === 'PortalOutlet');

function renderPage(root: PageNode) {
  const rendered = <PageTree {...root} />;
  return containsOnlyPortals(root) ? rendered : <PageStoreProvider>{rendered}</PageStoreProvider>;
}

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
  const outcome = useLoadedPage({ appId, screenId });
  const root = outcome && 'page' in outcome ? outcome.page : undefined;
  // The page must not re-render with the block, or everything typed and selected in it would be lost.
  const page = useMemo(() => root && renderPage(root), [root]);
  if (appId === MISSING || screenId === MISSING) {
    console.error('screenId and/or createPropertyId not provided by component');
    return <View />;
  }
  if (outcome && 'error' in outcome) console.error('An error has occurred', outcome.error);
  if (!page) return <View />;
  return <PageFeedContext value={{ dynamicData, goBack: handleBackPress, openLink }}>{page}</PageFeedContext>;
}
