import {
  buildConfigureDataSourceFn,
  type Chain,
  type OperationOverride,
} from '@framework/commerce-integration/chain/dataSourceFn';
import { isOk } from '@framework/results/results';

type HookedChain<A, V, R, T> = Chain<A, V, R, T> & {
  onSuccess?: (response: R) => Promise<void>;
  onFailure?: () => Promise<void>;
};

/** Adds a hook that runs with the raw response of a successful call, before the caller gets the record. */
export const withOnSuccess =
  <R>(onSuccess: (response: R) => Promise<void>) =>
  <A, V, T>(chain: HookedChain<A, V, R, T>): HookedChain<A, V, R, T> => ({ ...chain, onSuccess });

export const withOnFailure =
  (onFailure: () => Promise<void>) =>
  <A, V, R, T>(chain: HookedChain<A, V, R, T>): HookedChain<A, V, R, T> => ({ ...chain, onFailure });

/** Like `buildConfigureDataSourceFn`, but also runs the hooks. */
export const buildHookedDataSourceFn =
  <A, V, R, T>({ onSuccess, onFailure, ...chain }: HookedChain<A, V, R, T>) =>
  (override?: OperationOverride<A, R, T>) => {
    const mapOutputFn = override?.mapOutputFn ?? chain.mapOutputFn;
    const call = buildConfigureDataSourceFn<A, V, R, T>({
      ...chain,
      mapOutputFn: async (response, args) => {
        const result = await mapOutputFn(response, args);
        if (isOk(result)) await onSuccess?.(response);
        return result;
      },
    })();
    return (args: A) =>
      call(args).catch(async (failure) => {
        // An error in the hook must not hide the failure of the call.
        await onFailure?.().catch(() => undefined);
        throw failure;
      });
  };
