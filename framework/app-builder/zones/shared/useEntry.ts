import type { AsyncState, AsyncStatus } from '@framework/app-builder/async/asyncState';
import { useEffect, useEffectEvent } from 'react';
import { useCatchUp } from './useCatchUp';

/** An entry of a commerce domain that a zone shows, such as a product. */
type Entry = {
  id: string | undefined;
  /** The value of the entry. It is missing while the domain does not hold the entry. */
  value: AsyncState<unknown> | undefined;
  /** Adds the entry to its domain. It is missing while there is no domain that could hold the entry. */
  add: (() => void) | undefined;
  fetch: () => void;
};

/**
 * The values that a zone has begun to fetch again. Another zone may show the same entry, and must not fetch it, too.
 */
const begun = new WeakSet<AsyncState<unknown>>();

/** Adds the entry that a zone shows to its commerce domain, and fetches it. */
export function useEntry({ add, fetch, id, value }: Entry): void {
  const isHeld = value !== undefined;
  const canAdd = add !== undefined;
  const fetchIf = (...due: readonly AsyncStatus[]) => {
    if (!value || !due.includes(value.status) || begun.has(value)) return;
    begun.add(value);
    fetch();
  };
  const begin = useEffectEvent(() => {
    if (!isHeld) add?.();
    // An entry that could not be fetched the last time may be available by now.
    else fetchIf('idle', 'failure');
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another entry begins, too, and so does a domain that comes late.
  useEffect(() => begin(), [canAdd, id, isHeld]);
  useCatchUp(() => fetchIf('failure'));
}
