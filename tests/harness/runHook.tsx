import { Provider } from 'react-redux';
import { create } from 'react-test-renderer';
import { delay } from '@/core/utilities/timing';
import { QueryProvider } from '@/state/query';
import { store } from '@/state/store';

Object.assign(globalThis, { IS_REACT_NATIVE_TEST_ENVIRONMENT: true });

const PATIENCE_MS = 5000;

function Probe<T>({ useHook, tell }: { useHook: () => T; tell: (value: T) => void }) {
  tell(useHook());
  return null;
}

/**
 * A hook on the app's store and query cache, without the toolkit: in plain logic tests, what it asks goes over the
 * network to the local services.
 */
export function runHook<T>(useHook: () => T) {
  let latest: { value: T } | undefined;
  const root = create(
    <Provider store={store}>
      <QueryProvider>
        <Probe
          useHook={useHook}
          tell={(value) => {
            latest = { value };
          }}
        />
      </QueryProvider>
    </Provider>,
  );
  function getCurrent(): T {
    if (!latest) throw new Error('The hook has not run yet.');
    return latest.value;
  }
  return {
    getCurrent,
    /** Waits until the hook gives something that passes. */
    async until(isReached: (current: T) => unknown): Promise<T> {
      for (const end = Date.now() + PATIENCE_MS; Date.now() < end; await delay(5)) {
        if (latest && isReached(latest.value)) return latest.value;
      }
      throw new Error('The hook never came so far.');
    },
    close: () => root.unmount(),
  };
}
