import { ReadAfter, ReadingAnchor } from '@platform/layout/readingOrder';
import {
  type NavigationProp,
  type ParamListBase,
  useIsFocused,
  useNavigation,
} from '@react-navigation/native';
import { useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { homeCustomerQuery } from '@/backend/loyalty/queries/initialDiscover';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { SwipedPages } from '@/components/ui/SwipedPages/SwipedPages';
import { usePageTransition } from '@/components/ui/SwipedPages/usePagePosition';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions';
import { logError } from '@/core/logging/console';
import { FallbackBackground } from '@/navigation/FallbackBackground';
import { getFeedIndex } from '@/navigation/feedIndex';
import { useRouteParams } from '@/navigation/navigator/useRouteParams';
import { TarvikFeed } from '@/screens/discover/feed-config/feed';
import { useFeedKey } from '@/screens/discover/useFeedKey';
import { useLoadActiveIcon } from '@/screens/id/appIcons/useAppIcon';
import { PostAuthOnboardingCoordinator } from '@/screens/start/onboarding/PostAuthOnboardingCoordinator';
import { useDefinedQuery } from '@/state/query/defineQuery';
import { DiscoverTabs } from './DiscoverTabs';
import { ForYou } from './ForYou';
import { Magazine } from './Magazine';
import { useFeedRefresh } from './useFeedRefresh';
import { useReportDeviceAttributes } from './useReportDeviceAttributes';
import { useUpdateGreeting } from './useUpdateGreeting';

// This screen needs the code that renders posts right away.
TarvikFeed.prefetch().catch(logError);

/**
 * The home screen, with its two feeds. They render without waiting for a service, since their last posts are stored on
 * the device.
 */
export default function DiscoverHome() {
  useDefinedQuery(homeCustomerQuery());
  useLoadActiveIcon();
  const hasSentAttributes = useReportDeviceAttributes();
  return (
    <ScreenWrapper scroll={false}>
      {hasSentAttributes ? <SwipedFeeds /> : <FallbackBackground />}
      <PostAuthOnboardingCoordinator />
    </ScreenWrapper>
  );
}

const feeds = [
  { name: 'discover', title: 'Discover' },
  { name: 'for_you', title: 'For You' },
] as const;

/** The two feeds of the home screen, side by side: the magazine, and the posts selected for the shopper. */
function SwipedFeeds() {
  const [index, setIndex] = useFeedIndex();
  const { position, animateToPage } = usePageTransition(index);
  const isFocused = useIsFocused();
  const shouldRenderMagazine = useDeferredRender(isFocused && index === 0);
  const shouldRenderForYou = useDeferredRender(isFocused && index === 1);
  const refresh = useFeedRefresh(isFocused && index === 0);
  const { topInset } = useScreenDimensions();
  const feedKey = useFeedKey();
  const headerRef = useRef<View>(null);
  useUpdateGreeting();
  return (
    <View style={styles.feeds}>
      <ReadingAnchor ref={headerRef} />
      <ReadAfter anchor={headerRef} style={[styles.header, { top: topInset }]}>
        <DiscoverTabs
          index={index}
          onPress={(feedIndex) => {
            animateToPage(feedIndex);
            setIndex(feedIndex);
          }}
          position={position}
          titles={feeds.map(({ title }) => title)}
        />
      </ReadAfter>
      <SwipedPages
        index={index}
        onIndexChange={setIndex}
        pages={feeds}
        position={position}
        renderPage={({ name }, isCurrent) =>
          name === 'discover' ? (
            <Magazine
              shouldRender={shouldRenderMagazine}
              isVisible={isCurrent && isFocused}
              key={feedKey}
              onRefresh={refresh}
            />
          ) : (
            <ForYou shouldRender={shouldRenderForYou} isVisible={isCurrent && isFocused} key={feedKey} />
          )
        }
      />
    </View>
  );
}

/**
 * Returns the index of the visible feed, and its setter. The index is a route param, so that links can select a feed,
 * and the navigation bars can match its colors.
 */
function useFeedIndex(): [index: number, setIndex: (index: number) => void] {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const index = getFeedIndex(useRouteParams());
  return [index, (next) => navigation.setParams({ discoverFeedTabIndex: next })];
}

/**
 * Returns `true` from one frame after the page is first selected. The swipe starts with a skeleton, since rendering
 * a feed may take half a second on a phone.
 */
function useDeferredRender(isSelected: boolean): boolean {
  const [shouldRender, setShouldRender] = useState(isSelected);
  useLayoutEffect(() => {
    if (!isSelected) return;
    const frame = requestAnimationFrame(() => setShouldRender(true));
    return () => cancelAnimationFrame(frame);
  }, [isSelected]);
  return shouldRender;
}

const styles = StyleSheet.create({
  feeds: { flex: 1, overflow: 'hidden' },
  // The feeds are rendered after the tabs, so that the Tab key reaches the tabs first.
  header: { left: 0, position: 'absolute', right: 0, zIndex: 1 },
});
