import { getActionFromState, StackActions } from '@react-navigation/native';
import { g } from '@/core/guards/g';
import { validate } from '@/core/guards/validate';
import { isCheckoutAddress } from '@/navigation/checkout/isCheckoutAddress';
import { noteDeparture } from '@/navigation/departures';
import { getActiveRootTabName } from '@/navigation/linking/getActiveRootTabName';
import { linking } from '@/navigation/linking/linking';
import {
  editSelectedLeafRoute,
  getLeafRoute,
  getSelectedRoute,
  layOver,
  type NavigatorState,
  type RouteState,
} from '@/navigation/linking/navigatorState';
import { APP_SCHEME } from '@/navigation/linking/pathText';
import { getRootState, navigationRef } from '@/navigation/navigationRef';
import { getActiveHomeTabContext } from '@/navigation/navigator/activeTab';
import { isOnShow } from '@/navigation/navigator/homeTab';
import { isSharedRouteName } from '@/navigation/routes';

const hasPage = g.object({ uri: g.string() });

/** Uses the host as the title of another site's page: a link could otherwise pass the page off as the retailer's. */
const nameForeignSite = (state: NavigatorState): NavigatorState =>
  editSelectedLeafRoute(state, (route) => {
    const uri = validate(route.params, hasPage)?.uri;
    if (!uri || !URL.canParse(uri) || isCheckoutAddress(uri)) return route;
    return { ...route, params: { ...route.params, title: new URL(uri).host } };
  });

const getTabName = (home?: RouteState): string | undefined => getSelectedRoute(home?.state)?.name;

/** Lays a screen that every tab has over the one on show. Gives whether the state leads to such a screen. */
function pushShared(state: NavigatorState): boolean {
  const leaf = getLeafRoute(state);
  if (!leaf || !isSharedRouteName(leaf.name) || !getActiveRootTabName()) return false;
  const { tabStackKey: target } = getActiveHomeTabContext(getRootState());
  if (!isOnShow(leaf.name, leaf.params)) {
    navigationRef.dispatch({ ...StackActions.push(leaf.name, leaf.params), target });
  }
  return true;
}

export type LinkFollower = {
  /** Gives the state that the navigator starts with, so that it shows the last link's screen over those of the others. */
  startOn: (...links: string[]) => NavigatorState | undefined;
  /** Does the same with the links that have waited behind a gate. */
  startOnWaiting: () => NavigatorState | undefined;
  follow: (...links: string[]) => void;
  /** Opens waiting links. Call it whenever the navigator's state or the due gate has changed. */
  followWaiting: (isGateDue: boolean) => void;
  /**
   * Whether Home still shows the tab that the last link opened. A shopper who signs in there came because of that link.
   */
  isInLinkedTab: (home: RouteState) => boolean;
};

/**
 * Opens the screens of links, in the order in which they arrive. A link waits while a gate is due, since Home must not
 * open over a gate. It also waits until the selected tab has mounted, or its screen would replace the tab's root.
 */
export function createLinkFollower(): LinkFollower {
  const waiting: string[] = [];
  let isGateDue = true;
  let isMoving = false;
  let linkedTab: string | undefined;
  const read = (link: string) => {
    const parsed = linking.getStateFromPath(link.slice(APP_SCHEME.length), linking.config);
    const state = parsed && nameForeignSite(parsed);
    linkedTab = getTabName(getSelectedRoute(state));
    return state;
  };
  const openLink = (link: string) => {
    const state = read(link);
    const action = state && getActionFromState(state, linking.config);
    if (!action) return;
    noteDeparture();
    if (!pushShared(state)) navigationRef.dispatch(action);
  };
  const followNext = () => {
    if (isGateDue || isMoving) return;
    const { tabStackKey } = getActiveHomeTabContext(getRootState());
    const link = tabStackKey && waiting.shift();
    if (!link) return;
    openLink(link);
    // The next link's target depends on the tab that this link has selected.
    isMoving = true;
    requestAnimationFrame(() => {
      isMoving = false;
      followNext();
    });
  };
  const startOn = (...links: string[]) => {
    const states = links.flatMap((link) => read(link) ?? []);
    return states.length > 0 ? states.reduce(layOver) : undefined;
  };
  return {
    startOn,
    startOnWaiting: () => startOn(...waiting.splice(0)),
    follow: (...links) => {
      waiting.push(...links);
      followNext();
    },
    followWaiting: (isHeld) => {
      isGateDue = isHeld;
      followNext();
    },
    isInLinkedTab: (home) => linkedTab !== undefined && getTabName(home) === linkedTab,
  };
}
