import { useEffect, useState } from 'react';
import { logError } from '@/core/logging/console';
import { delayFree } from '@/core/utilities/timing';
import type { DeepLinks } from '@/navigation/deepLinks/createDeepLinks';
import type { NavigatorState } from '@/navigation/linking/navigatorState';
import { createLinkFollower, type LinkFollower } from './linkFollower';

/**
 * How long the app stays blank for its launch link. A slower link, such as one that finishes a sign-in, is opened
 * later.
 */
const PATIENCE_MS = 150;

type Start = { initialState?: NavigatorState };

/**
 * Connects the root container with links from outside the app, in the same way on every platform. The launch link
 * decides the container's first state, later links move it. The start is missing until it is decided.
 */
export function useContainerLinks(deepLinks: DeepLinks, isGateDue: boolean): [LinkFollower, Start?] {
  const [{ getInitialURL, subscribe }] = useState(deepLinks);
  const [follower] = useState(createLinkFollower);
  const [startsAtGate] = useState(isGateDue);
  const [start, setStart] = useState<Start | undefined>(startsAtGate ? {} : undefined);

  useEffect(() => {
    let hasStarted = startsAtGate;
    const begin = (initialState?: NavigatorState) => {
      if (!hasStarted) setStart({ initialState });
      hasStarted = true;
    };
    const decide = async () => {
      const links = (await getInitialURL()) ?? [];
      if (hasStarted) follower.follow(...links);
      else begin(follower.startOn(...links));
    };
    delayFree(PATIENCE_MS).then(() => begin());
    decide().catch(logError);
    return subscribe(follower.follow);
  }, [follower, getInitialURL, startsAtGate, subscribe]);

  return [follower, start];
}
