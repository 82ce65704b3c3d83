export type AsyncStatus = 'idle' | 'loading' | 'loading-more' | 'success' | 'failure';

/** A value fetched from a service. It keeps its payload while it is refetched, and if that fails. */
export type AsyncState<P> = {
  readonly status: AsyncStatus;
  readonly payload: P;
  readonly failure?: unknown;
};

export const isLoaded = ({ status }: AsyncState<unknown>) =>
  status === 'success' || status === 'loading-more';
