import type { ComponentProps } from 'react';
import { Loading } from '@/components/ui/Loading/Loading';
import { TarvikFeed } from './feed-config/feed';
import { useFeedNavigation } from './useFeedNavigation';

type FeedProps = ComponentProps<typeof TarvikFeed>;

type Props = Omit<FeedProps, 'renderGhost' | 'transformContent'> & {
  /** Transforms the posts before they are rendered. */
  handleContent?: FeedProps['transformContent'];
};

/** A feed for any screen. Its links and stories open in the app. */
export const CorlaFeed = ({ handleContent, renderLoader, ...props }: Props) => (
  <TarvikFeed
    {...useFeedNavigation()}
    renderGhost={renderLoader ?? renderSpinner}
    transformContent={handleContent}
    {...props}
  />
);

const renderSpinner = () => <Loading isFullScreen />;
