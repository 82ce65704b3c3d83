import { linking as appLinking, type Linking } from '@/navigation/linking/linking';
import {
  getLeafRoute,
  getSelectedRoute,
  type NavigatorState,
  type RouteState,
} from '@/navigation/linking/navigatorState';
import { dropLeadingSlashes } from '@/navigation/linking/pathText';
import { isRootTabName, type RootTabName } from '@/navigation/routes';

type PathContext = {
  state?: NavigatorState;
  rootRoute?: RouteState;
  tabRoute?: RouteState;
  /** The deepest selected route, and the deepest one below the tab. */
  leafRoute?: RouteState;
  tabLeafRoute?: RouteState;
  isUnderHome: boolean;
  tabName?: RootTabName;
};

export function parsePathContext(path: string, linking: Linking = appLinking): PathContext {
  const state = linking.getStateFromPath(dropLeadingSlashes(path), linking.config);
  const rootRoute = getSelectedRoute(state);
  const isUnderHome = rootRoute?.name === 'Home';
  const tabRoute = isUnderHome ? getSelectedRoute(rootRoute.state) : undefined;
  return {
    state,
    rootRoute,
    tabRoute,
    leafRoute: getLeafRoute(state),
    tabLeafRoute: getLeafRoute(tabRoute?.state),
    isUnderHome,
    tabName: tabRoute && isRootTabName(tabRoute.name) ? tabRoute.name : undefined,
  };
}

export const parsePathToRoute = (path: string, linking?: Linking): RouteState | undefined =>
  parsePathContext(path, linking).leafRoute;

type TabTarget = { tabName: RootTabName; leafRoute?: RouteState };

/** The tab that a path opens, and the screen in it. */
export function parsePathToTabTarget(path: string, linking?: Linking): TabTarget | undefined {
  const { tabName, tabLeafRoute } = parsePathContext(path, linking);
  return tabName && { tabName, leafRoute: tabLeafRoute };
}
