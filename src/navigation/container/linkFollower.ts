import { getActionFromState } from '@react-navigation/native';
import { linking } from '@/navigation/linking/linking';
import type { NavigatorState } from '@/navigation/linking/navigatorState';
import { APP_SCHEME } from '@/navigation/linking/pathText';
import { getRootState, navigationRef } from '@/navigation/navigationRef';
import { getActiveHomeTabContext } from '@/navigation/navigator/activeTab';

export const getStateFromLink = (link: string): NavigatorState | undefined =>
  linking.getStateFromPath(link.slice(APP_SCHEME.length), linking.config);

function openLink(link: string): void {
  const state = getStateFromLink(link);
  const action = state && getActionFromState(state, linking.config);
  if (action) navigationRef.dispatch(action);
}

export type LinkFollower = {
  follow: (link: string) => void;
  /** To be called whenever the navigator or what is due has changed. */
  followWaiting: (isGateDue: boolean) => void;
};

/**
 * Shows the screens of links, in their order. A link waits while a gate is due, which it must not open Home over, and
 * until the tab on show has mounted, since it would take the place of the screens below it.
 */
export function createLinkFollower(): LinkFollower {
  const waiting: string[] = [];
  let isGateDue = true;
  let isMoving = false;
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
    follow: (link) => {
      waiting.push(link);
      followNext();
    },
    followWaiting: (isHeld) => {
      isGateDue = isHeld;
      followNext();
    },
  };
}
