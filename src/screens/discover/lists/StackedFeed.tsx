import type { FeedItem, RenderFeedArgs } from '@framework/engagement/containers/FeedContext';
import { PagedList } from '@framework/engagement/containers/PagedList';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { attempt } from '@/core/utilities/attempt';
import { MissingFeed } from './MissingFeed';
import { useReadingPlace } from './useReadingPlace';

type Props<T> = RenderFeedArgs<T> & {
  /** The height of a page. */
  height: number;
  /** Called when the feed is pulled down. The spinner turns until it ends. */
  onRefresh?: () => Promise<void>;
  /** The distance from the top to the spinner. */
  progressViewInset?: number;
};

/** The list of a feed whose posts are turned like the pages of a magazine. */
export function StackedFeed<T extends FeedItem>({ onRefresh, ...list }: Props<T>) {
  const [isRefreshing, setRefreshing] = useState(false);
  const place = useReadingPlace(list);
  const refresh = async () => {
    setRefreshing(true);
    await attempt(onRefresh);
    setRefreshing(false);
  };
  if (list.data.length === 0) {
    return (
      <ScreenWrapper scroll={false} theme="dark">
        <MissingFeed />
      </ScreenWrapper>
    );
  }
  return (
    // Pages that are lower than their room stand at its top.
    <View style={styles.room}>
      <PagedList {...list} {...place} onRefresh={onRefresh && refresh} refreshing={isRefreshing} />
    </View>
  );
}

const styles = StyleSheet.create({ room: { flex: 1 } });
