import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { Error503 } from '@/navigation/page/Error503/Error503';
import { TarvikStory } from '@/screens/discover/feed-config/feed';
import { ScrollableFeed } from '@/screens/discover/lists/ScrollableFeed';
import { useFeedNavigation } from '@/screens/discover/useFeedNavigation';
import { useReader } from '@/screens/discover/useReader';

/** The screen of a single post. */
export default function DiscoverStory({ params: { id } }: { params: { id: string } }) {
  const { open, pop } = useNavigator();
  const { handleShowStory } = useFeedNavigation();
  const reader = useReader();
  return (
    <ScreenWrapper scroll={false}>
      <TarvikStory
        backButton
        handleCloseStory={pop}
        handleDeeplink={(url) => open(url)}
        handleShowStory={handleShowStory}
        key={reader}
        postID={id}
        renderFailure={(retry) => <Error503 onRetryPress={retry} />}
        renderFeed={(story) => <ScrollableFeed {...story} isVisible />}
      />
    </ScreenWrapper>
  );
}
