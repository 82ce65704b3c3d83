import type { AsyncState, AsyncStatus } from '@framework/app-builder/store/asyncState';
import { useEffect, useEffectEvent } from 'react';
import { useOnReconnect } from './useOnReconnect';

/** An entry of a commerce domain that a zone shows, such as a product. */
type Entry = {
  id: string | undefined;
  /** The value of the entry. Undefined while the domain does not contain the entry. */
  value: AsyncState<unknown> | undefined;
  /** Adds the entry to its domain. Undefined while the page lacks the domain. */
  add: (() => void) | undefined;
  fetch: () => void;
};

/** The values that a zone is already refetching. Another zone with the same entry must not fetch it, too. */
const refetching = new WeakSet<AsyncState<unknown>>();

/** Adds the entry that a zone shows to its commerce domain, and fetches it. */
export function useLoadedEntry({ add, fetch, id, value }: Entry): void {
  const exists = value !== undefined;
  const canAdd = add !== undefined;
  const fetchIf = (...statuses: readonly AsyncStatus[]) => {
    if (!value || !statuses.includes(value.status) || refetching.has(value)) return;
    refetching.add(value);
    fetch();
  };
  const addOrFetch = useEffectEvent(() => {
    if (!exists) add?.();
    // An entry that previously could not be fetched may be available by now.
    else fetchIf('idle', 'failure');
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs again for another entry or instance.
  useEffect(() => addOrFetch(), [canAdd, id, exists]);
  useOnReconnect(() => fetchIf('failure'));
}
