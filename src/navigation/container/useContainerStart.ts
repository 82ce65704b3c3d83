import { useEffect, useState } from 'react';
import { logError } from '@/core/logging/console';
import { followLaunchLink } from '@/navigation/deepLinks/followLinks';
import { createStateForWaitingLink } from '@/navigation/deepLinks/linkedScreens';
import type { NavigatorState } from '@/navigation/linking/navigatorState';

/** How long the app stays blank for its launch link. A slower link, such as a sign-in's, is opened later. */
const LINK_TIMEOUT_MS = 500;

type Start = { initialState?: NavigatorState };

/**
 * Follows the launch link, and returns the container's initial state, which shows the link's screen. The result is
 * undefined until it is decided. At a gate, the link waits.
 */
export function useContainerStart(isGateDue: boolean): Start | undefined {
  const [startsAtGate] = useState(isGateDue);
  const [start, setStart] = useState<Start | undefined>(startsAtGate ? {} : undefined);

  useEffect(() => {
    let hasStarted = startsAtGate;
    const startContainer = () => {
      if (!hasStarted) setStart({ initialState: createStateForWaitingLink() });
      hasStarted = true;
    };
    setTimeout(startContainer, LINK_TIMEOUT_MS);
    followLaunchLink().then(startContainer).catch(logError);
  }, [startsAtGate]);

  return start;
}
