import { noteTransition } from '@platform/controls/pressGuard';
import { triggerResume } from '@/core/query/resume';
import { navigationRef } from './navigationRef';

let shownKey: string | undefined;

/** Follows changes of the visible screen: presses are blocked during the animation, and stale data is refetched. */
export function followMoves(): void {
  const key = navigationRef.getCurrentRoute()?.key;
  if (key === shownKey) return;
  shownKey = key;
  noteTransition();
  setTimeout(triggerResume);
}
