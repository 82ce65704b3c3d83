import { ReadAt, ReadingPlace } from '@platform/readingPlace';
import { useIsFocused } from '@react-navigation/native';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { SwipedPages } from '@/components/ui/SwipedPages/SwipedPages';
import { useTurningPages } from '@/components/ui/SwipedPages/usePagePosition';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';
import { useReader } from '@/screens/discover/useReader';
import { DiscoverTabs } from './DiscoverTabs';
import { ForYou } from './ForYou';
import { Magazine } from './Magazine';
import { useArrival } from './useArrival';
import { useFeedIndex } from './useFeedIndex';
import { useGreeting } from './useGreeting';
import { useRefreshing } from './useRefreshing';

const feeds = [
  { name: 'discover', title: 'Discover' },
  { name: 'for_you', title: 'For You' },
] as const;

/** The two feeds of the home screen, side by side: the magazine, and the posts chosen for the shopper. */
export function Feeds() {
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
            <Magazine isDue={isMagazineDue} isOnShow={isShown && isFocused} key={reader} onRefresh={pull} />
          ) : (
            <ForYou isDue={isForYouDue} isOnShow={isShown && isFocused} key={reader} />
          )
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  feeds: { flex: 1, overflow: 'hidden' },
  // The feeds are drawn after the tabs, since the Tab key comes to these first.
  header: { left: 0, position: 'absolute', right: 0, zIndex: 1 },
});
