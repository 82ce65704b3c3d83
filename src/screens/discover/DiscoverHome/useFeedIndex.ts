import { type NavigationProp, type ParamListBase, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { getFeedIndex } from '@/navigation/feedIndex';
import { useRouteParams } from '@/navigation/navigator';

/**
 * The index of the feed on show. The route holds it, so that a link can ask for a feed, and the bars around the screen
 * are drawn to match.
 */
export function useFeedIndex(): [index: number, show: (index: number) => void] {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const params = useRouteParams();
  const { discoverFeedTabIndex } = params;
  const index = getFeedIndex(params);
  useEffect(() => {
    if (discoverFeedTabIndex !== index) navigation.setParams({ discoverFeedTabIndex: index });
  }, [discoverFeedTabIndex, index, navigation]);
  return [index, (next) => navigation.setParams({ discoverFeedTabIndex: next })];
}
