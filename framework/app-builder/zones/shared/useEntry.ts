import type { AsyncStatus } from '@framework/app-builder/async/asyncState';
import { useEffect, useEffectEvent } from 'react';

type Entry = {
  id: string | undefined;
  /** Missing as long as the domain does not hold it. */
  status: AsyncStatus | undefined;
  /** Missing where there is nothing that could hold it. */
  add: (() => void) | undefined;
  fetch: () => void;
};

/** Has a domain hold what a zone shows, and fetch it. */
export function useEntry({ add, fetch, id, status }: Entry): void {
  const isHeld = status !== undefined;
  const canAdd = add !== undefined;
  const begin = useEffectEvent(() => {
    if (!isHeld) add?.();
    // What could not be had the last time may be there by now.
    else if (status === 'idle' || status === 'failure') fetch();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another entry begins, too, and so does a domain that comes late.
  useEffect(() => begin(), [canAdd, id, isHeld]);
}
