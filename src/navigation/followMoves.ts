import { noteMove } from '@platform/pressGuard';
import { noteReturn } from '@/core/query/returns';
import { whenAtRest } from '@/core/utilities/atRest';
import { navigationRef } from './navigationRef';

let shownKey: string | undefined;

/** While a screen comes or goes, no press reaches another one. What it shows may have to be read anew. */
export function followMoves(): void {
  const key = navigationRef.getCurrentRoute()?.key;
  if (key === shownKey) return;
  shownKey = key;
  noteMove();
  whenAtRest(noteReturn);
}
