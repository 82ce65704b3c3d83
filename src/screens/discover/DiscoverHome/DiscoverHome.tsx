import { ReadAt, ReadingPlace } from '@platform/layout/readingPlace';
import {
  type NavigationProp,
  type ParamListBase,
  useIsFocused,
  useNavigation,
} from '@react-navigation/native';
import { useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { initialDiscoverQuery } from '@/backend/loyalty/queries/initialDiscover';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { SwipedPages } from '@/components/ui/SwipedPages/SwipedPages';
import { useTurningPages } from '@/components/ui/SwipedPages/usePagePosition';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';
import { logError } from '@/core/logging/console';
import { i18n, keys } from '@/i18n/i18n';
import { FallbackBackground } from '@/navigation/FallbackBackground';
import { getFeedIndex } from '@/navigation/feedIndex';
import { useRouteParams } from '@/navigation/navigator/useRouteParams';
import { TarvikStacked } from '@/screens/discover/feed-config/feed';
import { useReader } from '@/screens/discover/useReader';
import { useRestoredIcon } from '@/screens/id/appIcons/useRestoredIcon';
import { PostAuthOnboardingCoordinator } from '@/screens/start/onboarding/PostAuthOnboardingCoordinator';
import { useDefinedQuery } from '@/state/query/defineQuery';
import { DiscoverTabs } from './DiscoverTabs';
import { ForYou } from './ForYou';
import { Magazine } from './Magazine';
import { useDeviceAttributes } from './useDeviceAttributes';
import { useGreeting } from './useGreeting';
import { useRefreshing } from './useRefreshing';

// This screen needs the code that renders posts right away.
TarvikStacked.prefetch().catch(logError);

/**
 * The home screen, with its two feeds. They render without waiting for a service, since their last posts are stored on
 * the device.
 */
export default function DiscoverHome() {
  useDefinedQuery(initialDiscoverQuery());
  useRestoredIcon();
  const isDeviceKnown = useDeviceAttributes();
  return (
    <ScreenWrapper scroll={false} sentryLabel={i18n.string(keys.screenIds.discover)}>
      {isDeviceKnown ? <SwipedFeeds /> : <FallbackBackground />}
      <PostAuthOnboardingCoordinator enabled />
    </ScreenWrapper>
  );
}

const feeds = [
  { name: 'discover', title: 'Discover' },
  { name: 'for_you', title: 'For You' },
] as const;

/** The two feeds of the home screen, side by side: the magazine, and the posts selected for the shopper. */
function SwipedFeeds() {
  const [index, show] = useFeedIndex();
  const { position, turnTo } = useTurningPages(index);
  const isFocused = useIsFocused();
  const isMagazineDue = useArrival(isFocused && index === 0);
  const isForYouDue = useArrival(isFocused && index === 1);
  const pull = useRefreshing(isFocused && index === 0);
  const { topInset } = useScreenDimensions();
  const reader = useReader();
  const beginning = useRef<View>(null);
  useGreeting();
  return (
    <View style={styles.feeds}>
      <ReadingPlace ref={beginning} />
      <ReadAt place={beginning} style={[styles.header, { top: topInset }]}>
        <DiscoverTabs
          index={index}
          onPress={(feed) => {
            turnTo(feed);
            show(feed);
          }}
          position={position}
          titles={feeds.map(({ title }) => title)}
        />
      </ReadAt>
      <SwipedPages
        index={index}
        onIndexChange={show}
        pages={feeds}
        position={position}
        renderPage={({ name }, isShown) =>
          name === 'discover' ? (
            <Magazine isDue={isMagazineDue} isVisible={isShown && isFocused} key={reader} onRefresh={pull} />
          ) : (
            <ForYou isDue={isForYouDue} isVisible={isShown && isFocused} key={reader} />
          )
        }
      />
    </View>
  );
}

/**
 * Returns the index of the visible feed, and its setter. It is a route param, so that links can select a feed, and the
 * bars around the screen can match it.
 */
function useFeedIndex(): [index: number, show: (index: number) => void] {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const index = getFeedIndex(useRouteParams());
  return [index, (next) => navigation.setParams({ discoverFeedTabIndex: next })];
}

/**
 * Returns whether a page should render its content: from the first time that it is selected. The swipe starts one frame
 * earlier, with a placeholder, since rendering a feed may take a phone half a second.
 */
function useArrival(isSelected: boolean): boolean {
  const [hasArrived, setArrived] = useState(isSelected);
  useLayoutEffect(() => {
    if (!isSelected) return;
    const frame = requestAnimationFrame(() => setArrived(true));
    return () => cancelAnimationFrame(frame);
  }, [isSelected]);
  return hasArrived;
}

const styles = StyleSheet.create({
  feeds: { flex: 1, overflow: 'hidden' },
  // The feeds are rendered after the tabs, so that the Tab key reaches the tabs first.
  header: { left: 0, position: 'absolute', right: 0, zIndex: 1 },
});
