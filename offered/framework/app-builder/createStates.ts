import type { AsyncState } from '@framework/app-builder/store/asyncState';

export const createIdleState = <P>(payload: P): AsyncState<P> => ({ status: 'idle', payload });
export const createLoadingState = <P>(payload: P): AsyncState<P> => ({ status: 'loading', payload });
export const createLoadingMoreState = <P>(payload: P): AsyncState<P> => ({ status: 'loading-more', payload });
export const createSuccessState = <P>(payload: P): AsyncState<P> => ({ status: 'success', payload });
export const createFailureState = <P>(payload: P, failure: unknown): AsyncState<P> => ({
  status: 'failure',
  payload,
  failure,
});
