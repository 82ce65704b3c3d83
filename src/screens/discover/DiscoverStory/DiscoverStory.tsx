import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { Error503 } from '@/navigation/page/Error503/Error503';
import { TarvikStory } from '@/screens/discover/feed-config/feed';
import { ScrollableFeed } from '@/screens/discover/lists/ScrollableFeed';
import { useFeedKey } from '@/screens/discover/useFeedKey';
import { useFeedNavigation } from '@/screens/discover/useFeedNavigation';

/** The screen of a single post. */
export default function DiscoverStory({ params: { id } }: { params: { id: string } }) {
  const { open, pop } = useNavigator();
  const { handleShowStory } = useFeedNavigation();
  const feedKey = useFeedKey();
  return (
    <ScreenWrapper scroll={false}>
      <TarvikStory
        backButton
        handleCloseStory={pop}
        handleDeeplink={(url) => open(url)}
        handleShowStory={handleShowStory}
        key={feedKey}
        postID={id}
        renderFailure={(retry) => <Error503 onRetryPress={retry} />}
        renderFeed={(story) => <ScrollableFeed {...story} isVisible />}
      />
    </ScreenWrapper>
  );
}
