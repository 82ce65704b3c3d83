import { useNavigator } from '@/navigation/navigator/useNavigator';

/** Returns the actions that open the links and stories of a feed. */
export function useFeedNavigation() {
  const { open, push } = useNavigator();
  return {
    handleDeeplink: (url: string) => push(url),
    handleShowStory: (postId: string) => open(`/discover/${encodeURIComponent(postId)}`),
  };
}
