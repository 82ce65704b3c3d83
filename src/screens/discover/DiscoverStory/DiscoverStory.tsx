import { useNavigator } from '@/navigation/navigator';
import { TarvikStory } from '@/screens/discover/feed-config/feed';

/** One post by itself, as large as the screen. */
export default function DiscoverStory({ params: { id } }: { params: { id: string } }) {
  const { open, pop } = useNavigator();
  return (
    <TarvikStory backButton handleCloseStory={pop} handleDeeplink={(address) => open(address)} postID={id} />
  );
}
