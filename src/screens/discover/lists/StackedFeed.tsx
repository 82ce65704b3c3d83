import type { FeedItem, RenderFeedArgs } from '@framework/engagement/containers/FeedContext';
import { PagedList } from '@framework/engagement/containers/PagedList';
import { useState } from 'react';
import { attempt } from '@/core/utilities/attempt';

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
  const refresh = async () => {
    setRefreshing(true);
    await attempt(onRefresh);
    setRefreshing(false);
  };
  return <PagedList {...list} onRefresh={onRefresh && refresh} refreshing={isRefreshing} />;
}
