import { createExternalState } from '@framework/state/createExternalState';

const [useBottomTabVisibility, visibility] = createExternalState(true);

/** Returns whether the tab bar is visible. */
export { useBottomTabVisibility };

export const getBottomTabVisibility = visibility.getState;

/** The screen that shows and hides the bar. While it opens, the previous one may still be visible. */
let controllingScreen: string | undefined;

export function takeBottomTabs(screenId: string, visible: boolean): void {
  controllingScreen = screenId;
  visibility.setState(visible);
}

/** Has no effect if another screen has taken the bar. */
export function setBottomTabVisibility(screenId: string, visible: boolean): void {
  if (screenId === controllingScreen) visibility.setState(visible);
}

/** Shows the bar again, unless another screen has taken it. */
export function releaseBottomTabs(screenId: string): void {
  if (screenId !== controllingScreen) return;
  controllingScreen = undefined;
  visibility.setState(true);
}
