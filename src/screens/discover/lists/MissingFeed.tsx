import { FeedContext } from '@framework/engagement/containers/FeedContext';
import { use } from 'react';
import { Error503 } from '@/navigation/page/Error503/Error503';

/** The error in place of a feed without posts: editors leave no feed empty, so the service could not be reached. */
export const MissingFeed = () => <Error503 hideHeader onRetryPress={use(FeedContext).refresh} />;
