import type { ComponentProps } from 'react';
import { Loading } from '@/components/ui/Loading/Loading';
import { TarvikFeed } from './feed-config/feed';
import { useFeedNavigation } from './useFeedNavigation';

type FeedProps = ComponentProps<typeof TarvikFeed>;

type Props = Omit<FeedProps, 'renderGhost' | 'transformContent'> & {
  /** Gives the posts as the screen wants them shown. */
  handleContent?: FeedProps['transformContent'];
};

/** A feed inside any screen, whose links and stories open as everywhere in the app. */
export const CorlaFeed = ({ handleContent, renderLoader, ...props }: Props) => (
  <TarvikFeed
    {...useFeedNavigation()}
    renderGhost={renderLoader ?? renderSpinner}
    transformContent={handleContent}
    {...props}
  />
);

const renderSpinner = () => <Loading isFullScreen />;
