import type { ComponentProps } from 'react';
import { Loading } from '@/components/ui/Loading';
import { TarvikFeed } from './feed-config/feed';
import { useFeedNavigation } from './useFeedNavigation';

/** A feed for any screen. Its links and stories open in the app. */
export const CorlaFeed = (props: ComponentProps<typeof TarvikFeed>) => (
  <TarvikFeed {...useFeedNavigation()} renderGhost={renderSpinner} {...props} />
);

const renderSpinner = () => <Loading isFullScreen />;
