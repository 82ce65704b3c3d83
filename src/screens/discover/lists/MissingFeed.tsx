import { FeedContext } from '@framework/engagement/feeds/FeedContext';
import { use } from 'react';
import { Error503 } from '@/navigation/page/Error503/Error503';

/**
 * The error shown instead of an empty feed. Home's feeds and stories always have posts, so the service could not be
 * reached.
 */
export const MissingFeed = () => <Error503 hideHeader onRetryPress={use(FeedContext).refresh} />;
