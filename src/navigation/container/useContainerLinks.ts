import { useEffect, useState } from 'react';
import { g } from '@/core/guards/g';
import { logError } from '@/core/logging/console';
import type { DeepLinks } from '@/navigation/deepLinks/useDeepLink';
import { consumeWaitingLink, setWaitingLink } from '@/navigation/deepLinks/waitingLink';
import { type Destination, parsePathToTabTarget } from '@/navigation/linking/destination';
import {
  getActiveHomeTabContext,
  getSelectedRoute,
  type NavigatorState,
  type RouteState,
} from '@/navigation/linking/navigatorState';
import { getRootState } from '@/navigation/navigationRef';
import { openInTab } from '@/navigation/navigator/homeTab';
import { getTabRoot } from '@/navigation/routes';

const hasUri = g.object({ uri: g.string() });

/** Removes a web page's title, so that its host is shown: a link could set a misleading title. */
function removeTitle({ tabName, leafRoute }: Destination): Destination {
  if (!hasUri(leafRoute.params)) return { tabName, leafRoute };
  const params = { ...leafRoute.params, title: '' };
  return { tabName, leafRoute: { ...leafRoute, params } };
}

/** Returns the state that shows a screen over the root of its tab. */
function toState({ tabName, leafRoute }: Destination): NavigatorState {
  const root = { name: getTabRoot(tabName) };
  const routes = leafRoute.name === root.name ? [leafRoute] : [root, leafRoute];
  const state = { index: routes.length - 1, routes };
  return { routes: [{ name: 'Home', state: { routes: [{ name: tabName, state }] } }] };
}

export type LinkFollower = {
  /** Returns the navigator's initial state for a link's screen. */
  createInitialState: (link?: string) => NavigatorState | undefined;
  /** Like `createInitialState`, for the link that waited behind a gate. */
  createStateForWaitingLink: () => NavigatorState | undefined;
  openLink: (link: string) => void;
  /** Opens the waiting link. Call it when the navigator's state or the due gate has changed. */
  openWaitingLink: (isGateDue: boolean) => void;
  /**
   * Returns whether Home still shows the tab that the last link opened. Shoppers who sign in there probably came for
   * the link.
   */
  isInLinkedTab: (home: RouteState) => boolean;
};

/**
 * Opens the screens of links. A link waits while a gate is due, since Home must not open over a gate, and until Home
 * has mounted, since its screen would otherwise replace the tab's root. A later link replaces a waiting one.
 */
function createLinkFollower(): LinkFollower {
  let isGateDue = true;
  let linkedTab: string | undefined;

  const parseLink = (link?: string) => {
    const destination = link === undefined ? undefined : parsePathToTabTarget(link);
    linkedTab = destination?.tabName;
    return destination && removeTitle(destination);
  };
  const createInitialState = (link?: string) => {
    const destination = parseLink(link);
    return destination && toState(destination);
  };
  const openWaiting = () => {
    if (isGateDue || !getActiveHomeTabContext(getRootState()).tabStackKey) return;
    const path = consumeWaitingLink();
    const destination = path && parseLink(path);
    if (!destination) return;
    // Any other screen is pushed over the tab's current one, such as a half-filled form.
    const resetsTab = destination.leafRoute.name === getTabRoot(destination.tabName);
    openInTab({ ...destination, resetsTab, path });
  };
  return {
    createInitialState,
    createStateForWaitingLink: () => createInitialState(consumeWaitingLink()),
    openLink: (link) => {
      setWaitingLink(link);
      openWaiting();
    },
    openWaitingLink: (isDue) => {
      isGateDue = isDue;
      openWaiting();
    },
    isInLinkedTab: (home) => linkedTab !== undefined && getSelectedRoute(home.state)?.name === linkedTab,
  };
}

/** How long the app stays blank for its launch link. A slower link, such as a sign-in's, is opened later. */
const LINK_TIMEOUT_MS = 500;

type Start = { initialState?: NavigatorState };

/**
 * Connects the root container with links from outside the app, in the same way on every platform. The launch link
 * decides the container's initial state, and later links change it. The start is undefined until it is decided.
 */
export function useContainerLinks(deepLinks: DeepLinks, isGateDue: boolean): [LinkFollower, Start?] {
  const [{ getInitialURL, subscribe }] = useState(deepLinks);
  const [follower] = useState(createLinkFollower);
  const [startsAtGate] = useState(isGateDue);
  const [start, setStart] = useState<Start | undefined>(startsAtGate ? {} : undefined);

  useEffect(() => {
    let hasStarted = startsAtGate;
    const startContainer = (initialState?: NavigatorState) => {
      if (!hasStarted) setStart({ initialState });
      hasStarted = true;
    };
    const followLaunchLink = async () => {
      const link = await getInitialURL();
      if (!hasStarted) startContainer(follower.createInitialState(link));
      else if (link !== undefined) follower.openLink(link);
    };
    setTimeout(startContainer, LINK_TIMEOUT_MS);
    followLaunchLink().catch(logError);
    return subscribe(follower.openLink);
  }, [follower, getInitialURL, startsAtGate, subscribe]);

  return [follower, start];
}
