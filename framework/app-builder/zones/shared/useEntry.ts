import type { AsyncStatus } from '@framework/app-builder/async/asyncState';
import { useEffect, useEffectEvent } from 'react';

/** An entry of a commerce domain that a zone shows, such as a product. */
type Entry = {
  id: string | undefined;
  /** The state of the entry. It is missing while the domain does not hold the entry. */
  status: AsyncStatus | undefined;
  /** Adds the entry to its domain. It is missing while there is no domain that could hold the entry. */
  add: (() => void) | undefined;
  fetch: () => void;
};

/** Adds the entry that a zone shows to its commerce domain, and fetches it. */
export function useEntry({ add, fetch, id, status }: Entry): void {
  const isHeld = status !== undefined;
  const canAdd = add !== undefined;
  const begin = useEffectEvent(() => {
    if (!isHeld) add?.();
    // An entry that could not be fetched the last time may be available by now.
    else if (status === 'idle' || status === 'failure') fetch();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another entry begins, too, and so does a domain that comes late.
  useEffect(() => begin(), [canAdd, id, isHeld]);
}
