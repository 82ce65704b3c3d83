export type AsyncStatus = 'idle' | 'loading' | 'loading-more' | 'success' | 'failure';

/** A value fetched from a service. It keeps its payload while it is refetched, and if that fails. */
export type AsyncState<P> = {
  readonly status: AsyncStatus;
  readonly payload: P;
  readonly failure?: unknown;
};

export const createIdleState = <P>(payload: P): AsyncState<P> => ({ status: 'idle', payload });
export const createLoadingState = <P>(payload: P): AsyncState<P> => ({ status: 'loading', payload });
export const createLoadingMoreState = <P>(payload: P): AsyncState<P> => ({ status: 'loading-more', payload });
export const createSuccessState = <P>(payload: P): AsyncState<P> => ({ status: 'success', payload });
export const createFailureState = <P>(payload: P, failure: unknown): AsyncState<P> => ({
  status: 'failure',
  payload,
  failure,
});
