import { noteMove } from '@platform/pressGuard';
import { navigationRef } from './navigationRef';

let shownKey: string | undefined;

/** While a screen comes or goes, no press reaches another one. */
export function followMoves(): void {
  const key = navigationRef.getCurrentRoute()?.key;
  if (key !== shownKey) noteMove();
  shownKey = key;
}
