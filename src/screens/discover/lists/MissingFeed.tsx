import { Error503 } from '@/navigation/page/Error503/Error503';
import { refreshDiscover } from '@/screens/discover/feed-config/feed';

/** Stands in for a feed without posts. Its editors leave none empty: the service could not be reached. */
export const MissingFeed = () => <Error503 hideHeader onRetryStart={refreshDiscover} />;
