import type { FeedItem, RenderFeedArgs } from '@framework/engagement/containers/FeedContext';
import { PagedList } from '@framework/engagement/containers/PagedList';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { attempt } from '@/core/utilities/attempt';
import { MissingFeed } from './MissingFeed';
import { useReadingPlace } from './useReadingPlace';

type Props<T> = RenderFeedArgs<T> & {
  /** Of a page. */
  height: number;
  /** What a pull does. The spinner turns until it is over. */
  onRefresh?: () => Promise<void>;
  /** From the top to where the spinner comes out. */
  progressViewInset?: number;
};

/** Posts that are turned like the pages of a magazine. */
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
