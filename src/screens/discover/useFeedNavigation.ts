import { useNavigator } from '@/navigation/navigator';

/** Where the links and stories of a feed lead. */
export function useFeedNavigation() {
  const { open, push } = useNavigator();
  return {
    handleDeeplink: (address: string) => push(address),
    handleShowStory: (postId: string) => open(`/discover/${encodeURIComponent(postId)}`),
  };
}
