import { type NavigationProp, type ParamListBase, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { getFeedIndex } from '@/navigation/feedIndex';
import { useRouteParams } from '@/navigation/navigator/useRouteParams';

/**
 * The index of the feed on show. The route holds it, so that a link can ask for a feed, and the bars around the screen
 * are drawn to match.
 */
export function useFeedIndex(): [index: number, show: (index: number) => void] {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const params = useRouteParams();
  const { discoverFeedTabIndex, initialTabIndex } = params;
  const index = getFeedIndex(params);
  // A change of the route draws every bar anew, so a route that has the number already is left alone.
  const isTold = (discoverFeedTabIndex ?? initialTabIndex) === index;
  useEffect(() => {
    if (!isTold) navigation.setParams({ discoverFeedTabIndex: index });
  }, [isTold, index, navigation]);
  return [index, (next) => navigation.setParams({ discoverFeedTabIndex: next })];
}
