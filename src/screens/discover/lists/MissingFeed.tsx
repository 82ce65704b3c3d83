import { FeedContext } from '@framework/engagement/containers/FeedContext';
import { useContext } from 'react';
import { Error503 } from '@/navigation/page/Error503/Error503';

/** Stands in for a feed without posts. Its editors leave none empty: the service could not be reached. */
export const MissingFeed = () => <Error503 hideHeader onRetryStart={useContext(FeedContext).refresh} />;
