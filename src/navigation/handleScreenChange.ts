import { blockAccidentalPresses } from '@platform/controls/pressGuard';
import { refetchStaleData } from '@/core/query/resume';
import { navigationRef } from './navigationRef';

let visibleKey: string | undefined;

/** If the visible screen has changed, blocks presses during the animation and refetches stale data. */
export function handleScreenChange(): void {
  const key = navigationRef.getCurrentRoute()?.key;
  if (key === visibleKey) return;
  visibleKey = key;
  blockAccidentalPresses();
  setTimeout(refetchStaleData);
}
