import { FeedContext } from '@framework/engagement/feeds/FeedContext';
import { use } from 'react';
import { LoadError } from '@/navigation/page/LoadError/LoadError';

/**
 * The error shown instead of an empty feed. Home's feeds and stories always have posts, so the service could not be
 * reached.
 */
export const MissingFeed = () => <LoadError hideHeader onRetryPress={use(FeedContext).refresh} />;
