import { isObject } from '@framework/guards/isObject';
import type { Stateful } from './records';

export type AsyncStatus = 'idle' | 'loading' | 'loading-more' | 'success' | 'failure';

/** A value fetched from a service. It keeps its payload while it is refetched, and if that fails. */
export type AsyncState<P> = {
  readonly status: AsyncStatus;
  readonly payload: P;
  readonly failure?: unknown;
};

export const isLoaded = ({ status }: AsyncState<unknown>) =>
  status === 'success' || status === 'loading-more';

/** Returns the message for a failed call: the name and message of an error, or the messages of the service. */
export function getFailureMessage(failure: unknown): string {
  if (isObject(failure) && Array.isArray(failure.errors)) {
    return failure.errors.flatMap((error) => (isObject(error) ? [String(error.message)] : [])).join('; ');
  }
  return String(failure);
}

/** A function that calls the source of a page's data. After `cancel`, the response to the last call is ignored. */
export type Operation<A extends readonly unknown[]> = { (...input: A): void; cancel(): void };

type Options<P, A extends readonly unknown[], R> = {
  call: (...input: A) => R | Promise<R>;
  /** Creates the new value from the response and the value at that time. */
  toPayload: (response: R, current: P) => P;
  onSuccess?: (response: R) => void;
  /** Whether a value that is already loaded gets the status "loading-more" during the next call. */
  isLoadingMore?: boolean;
};

/**
 * Creates an operation that stores its progress and the response in a value. Only the newest call counts. After a
 * failure, the error's text is stored along with the last value.
 */
export function operation<P, A extends readonly unknown[], R>(
  value: Stateful<AsyncState<P>>,
  { call, isLoadingMore, onSuccess, toPayload }: Options<P, A, R>,
): Operation<A> {
  let newest: symbol | undefined;
  async function run(...input: A) {
    const id = Symbol();
    newest = id;
    const before = value.getState();
    const status = isLoadingMore && isLoaded(before) ? 'loading-more' : 'loading';
    value.setState({ status, payload: before.payload });
    try {
      const response = await call(...input);
      if (newest !== id) return;
      value.setState({ status: 'success', payload: toPayload(response, value.getState().payload) });
      onSuccess?.(response);
    } catch (error) {
      if (newest !== id) return;
      value.setState({
        status: 'failure',
        payload: value.getState().payload,
        failure: getFailureMessage(error),
      });
    }
  }
  const cancel = () => {
    newest = undefined;
  };
  return Object.assign(run, { cancel });
}

/** Creates an operation whose response replaces the value. */
export const loadInto = <P, A extends readonly unknown[]>(
  value: Stateful<AsyncState<P>>,
  call: (...input: A) => P | Promise<P>,
  onSuccess?: (payload: P) => void,
) => operation(value, { call, onSuccess, toPayload: (response: P) => response });
