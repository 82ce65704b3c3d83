import { takeTurns } from '@platform/device/tabs';

/** Tabs take turns, so that they don't make a bag each, nor take back what another one has just added. */

type Turn = { presses: number; granted: Promise<void>; end: () => void };

let turn: Turn | undefined;

function begin(): Turn {
  let end = () => {};
  const ended = new Promise<void>((resolve) => {
    end = resolve;
  });
  const granted = new Promise<void>((resolve, reject) => {
    takeTurns('bag', () => {
      resolve();
      return ended;
    }).catch(reject);
  });
  return { end, granted, presses: 0 };
}

/** Begins this tab's turn, or joins it. It lasts until each of its presses has called `letGo`. */
export function holdTab(): { granted: Promise<void>; letGo: () => void } {
  turn ??= begin();
  const own = turn;
  own.presses += 1;
  return {
    granted: own.granted,
    letGo() {
      own.presses -= 1;
      if (own.presses) return;
      own.end();
      turn = undefined;
    },
  };
}
