import { getActionFromState, StackActions } from '@react-navigation/native';
import { noteDeparture } from '@/navigation/departures';
import { getActiveRootTabName } from '@/navigation/linking/getActiveRootTabName';
import { linking } from '@/navigation/linking/linking';
import {
  getLeafRoute,
  getSelectedRoute,
  type NavigatorState,
  type RouteState,
} from '@/navigation/linking/navigatorState';
import { APP_SCHEME } from '@/navigation/linking/pathText';
import { getRootState, navigationRef } from '@/navigation/navigationRef';
import { getActiveHomeTabContext } from '@/navigation/navigator/activeTab';
import { isOnShow } from '@/navigation/navigator/homeTab';
import { isSharedRouteName } from '@/navigation/routes';
import { nameForeignSite } from './nameForeignSite';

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
  /** What the navigator starts with, to show the link's screen. */
  startOn: (link: string) => NavigatorState | undefined;
  follow: (link: string) => void;
  /** To be called whenever the navigator or what is due has changed. */
  followWaiting: (isGateDue: boolean) => void;
  /** Whether Home still shows the tab that the last link led to: whoever signs in there came for it. */
  isInLinkedTab: (home: RouteState) => boolean;
};

/**
 * Shows the screens of links, in their order. A link waits while a gate is due, which it must not open Home over, and
 * until the tab on show has mounted, since it would take the place of the screens below it.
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
    // Where the next one leads depends on the tab that this one has selected.
    isMoving = true;
    requestAnimationFrame(() => {
      isMoving = false;
      followNext();
    });
  };
  return {
    startOn: read,
    follow: (link) => {
      waiting.push(link);
      followNext();
    },
    followWaiting: (isHeld) => {
      isGateDue = isHeld;
      followNext();
    },
    isInLinkedTab: (home) => linkedTab !== undefined && getTabName(home) === linkedTab,
  };
}
