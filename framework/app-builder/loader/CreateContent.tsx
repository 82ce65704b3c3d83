import { EngagementContext } from '@framework/engagement/render/contexts';
import { useConditionalAction } from '@framework/engagement/render/useConditionalAction';
import { useContext, useMemo } from 'react';
import { View } from 'react-native';
import { PageFeedContext } from '../components/pageFeed';
import { LayoutBuilder } from './LayoutBuilder';
import { getBaseName, type LayoutBuilderObject } from './LayoutBuilderObject';
import { PageStoreProvider } from './PageStoreProvider';
import { useFetchComponentData } from './useFetchComponentData';

type Props = {
  cid?: string;
  options?: { appId?: number | string | null; screenId?: number | string | null };
};

const MISSING = -1;

/** Returns whether a page contains only the app's own components, which need no store. */
const containsOnlyPortals = ({ childObjects = [] }: LayoutBuilderObject) =>
  childObjects.every(({ type }) => getBaseName(type) === 'PortalOutlet');

function renderPage(layout: LayoutBuilderObject) {
  const rendered = <LayoutBuilder {...layout} />;
  return containsOnlyPortals(layout) ? rendered : <PageStoreProvider>{rendered}</PageStoreProvider>;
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
  const outcome = useFetchComponentData({ appId, screenId });
  const layout = outcome && 'layoutBuilderObject' in outcome ? outcome.layoutBuilderObject : undefined;
  // The page must not re-render with the block, or everything typed and selected in it would be lost.
  const page = useMemo(() => layout && renderPage(layout), [layout]);
  if (appId === MISSING || screenId === MISSING) {
    console.error('screenId and/or createPropertyId not provided by component');
    return <View />;
  }
  if (outcome && 'error' in outcome) console.error('An error has occurred', outcome.error);
  if (!page) return <View />;
  return <PageFeedContext value={{ dynamicData, goBack: handleBackPress, openLink }}>{page}</PageFeedContext>;
}
