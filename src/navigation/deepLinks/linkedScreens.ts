import { g } from '@/core/guards/g';
import { type Destination, parsePathToTabTarget } from '@/navigation/linking/destination';
import {
  getActiveHomeTabContext,
  getSelectedRoute,
  type NavigatorState,
  type RouteState,
} from '@/navigation/linking/navigatorState';
import { getRootState } from '@/navigation/navigationRef';
import { openInTab } from '@/navigation/navigator/homeTab';
import { getTabRoot, type RootTabName } from '@/navigation/routes';
import { consumeWaitingLink, setWaitingLink } from './waitingLink';

/*
 * Opens the screens of links. A link waits while a gate is due, since Home must not open over a gate, and until Home
 * has mounted, since its screen would otherwise replace the tab's root. A later link replaces a waiting one.
 */

let isGateDue = true;
let linkedTab: RootTabName | undefined;

const hasUri = g.object({ uri: g.string() });

/** Removes a web page's title, so that its host is shown: a link could set a misleading title. */
function removeTitle({ tabName, leafRoute }: Destination): Destination {
  if (!hasUri(leafRoute.params)) return { tabName, leafRoute };
  const params = { ...leafRoute.params, title: '' };
  return { tabName, leafRoute: { ...leafRoute, params } };
}

function findDestination(path?: string): Destination | undefined {
  const destination = path === undefined ? undefined : parsePathToTabTarget(path);
  linkedTab = destination?.tabName;
  return destination && removeTitle(destination);
}

function openIfPossible(): void {
  if (isGateDue || !getActiveHomeTabContext(getRootState()).tabStack) return;
  const path = consumeWaitingLink();
  const destination = path && findDestination(path);
  if (!destination) return;
  // Any other screen is pushed over the tab's current one, such as a half-filled form.
  const resetsTab = destination.leafRoute.name === getTabRoot(destination.tabName);
  openInTab({ ...destination, resetsTab });
}

/** Opens the screen of a link's path, now or later. */
export function openLinkedScreen(path: string): void {
  setWaitingLink(path);
  openIfPossible();
}

/** Opens the waiting link's screen. Call it when the navigator's state or the due gate has changed. */
export function openWaitingLink(isDue: boolean): void {
  isGateDue = isDue;
  openIfPossible();
}

/** Returns a state for the navigator that shows the waiting link's screen over the root of its tab. */
export function createStateForWaitingLink(): NavigatorState | undefined {
  const destination = findDestination(consumeWaitingLink());
  if (!destination) return undefined;
  const { tabName, leafRoute } = destination;
  const root = { name: getTabRoot(tabName) };
  const routes = leafRoute.name === root.name ? [leafRoute] : [root, leafRoute];
  const state = { index: routes.length - 1, routes };
  return { routes: [{ name: 'Home', state: { routes: [{ name: tabName, state }] } }] };
}

/**
 * Returns whether Home still shows the tab that the last link opened. Shoppers who sign in there probably came for the
 * link.
 */
export const isInLinkedTab = (home: RouteState): boolean =>
  linkedTab !== undefined && getSelectedRoute(home.state)?.name === linkedTab;
