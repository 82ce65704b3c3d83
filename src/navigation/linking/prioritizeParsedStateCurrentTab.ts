import { getRouteNameForTab, isRootTabName, isSharedRouteName } from '@/navigation/routes';
import { getActiveRootTabName } from './getActiveRootTabName';
import {
  getLeafRoute,
  getSelectedRoute,
  type NavigatorState,
  replaceSelectedLeafRouteName,
  replaceSelectedRoute,
} from './navigatorState';

/** Opens a shared screen in the tab that the shopper is in. Any other state stays the same. */
export function prioritizeParsedStateCurrentTab(state?: NavigatorState): NavigatorState | undefined {
  const tabName = getActiveRootTabName();
  const home = getSelectedRoute(state);
  const tab = getSelectedRoute(home?.state);
  if (!state || !tabName || home?.name !== 'Home' || !home.state) return state;
  if (!tab?.state || !isRootTabName(tab.name)) return state;

  const leafName = getLeafRoute(tab.state)?.name;
  if (!leafName || !isSharedRouteName(leafName)) return state;
  const tabState = replaceSelectedLeafRouteName(
    tab.state,
    getRouteNameForTab({ routeName: leafName, tabName }),
  );
  if (tab.name === tabName && tabState === tab.state) return state;
  const homeState = replaceSelectedRoute(home.state, { ...tab, name: tabName, state: tabState });
  return replaceSelectedRoute(state, { ...home, state: homeState });
}
