import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { LoadError } from '@/navigation/page/LoadError/LoadError';
import { TarvikStory } from '@/screens/discover/feed-config/feed';
import { ScrollableFeed } from '@/screens/discover/lists/ScrollableFeed';
import { useFeedKey } from '@/screens/discover/useFeedKey';
import { useFeedNavigation } from '@/screens/discover/useFeedNavigation';

/** The screen of a single post. */
export default function DiscoverStory({ params: { id } }: { params: { id: string } }) {
  const { pop } = useNavigator();
  const navigation = useFeedNavigation();
  const feedKey = useFeedKey();
  return (
    <ScreenWrapper scroll={false}>
      <TarvikStory
        {...navigation}
        backButton
        handleCloseStory={pop}
        key={feedKey}
        postID={id}
        renderFailure={(retry) => <LoadError onRetryPress={retry} />}
        renderFeed={(story) => <ScrollableFeed {...story} isVisible />}
      />
    </ScreenWrapper>
  );
}
