import type { Chain } from '@framework/commerce-integration/chain/dataSourceFn';

/** Adds a hook that runs with the raw response of a successful call, before the caller gets the record. */
export const withOnSuccess =
  <R>(onSuccess: (response: R) => Promise<void>) =>
  <A, V, T>(chain: Chain<A, V, R, T>): Chain<A, V, R, T> => ({ ...chain, onSuccess });

export const withOnFailure =
  (onFailure: () => Promise<void>) =>
  <A, V, R, T>(chain: Chain<A, V, R, T>): Chain<A, V, R, T> => ({ ...chain, onFailure });
