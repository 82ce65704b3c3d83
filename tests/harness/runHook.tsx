import { type ComponentType, Fragment, type PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { create } from 'react-test-renderer';
import { QueryProvider } from '@/core/query/QueryProvider';
import { delay } from '@/core/utilities/timing';
import { store } from '@/state/store';

Object.assign(globalThis, { IS_REACT_NATIVE_TEST_ENVIRONMENT: true });

/** The most checks in `until`. They are counted, and not timed, since compiling a module may take long. */
const MOST_LOOKS = 1000;

function Probe<T>({ useHook, tell }: { useHook: () => T; tell: (value: T) => void }) {
  'use no memo';
  tell(useHook());
  return null;
}

/**
 * Runs a hook with the app's store and query cache, but without the toolkit. In logic tests its requests go to the
 * local services.
 */
export function runHook<T>(useHook: () => T, Surroundings: ComponentType<PropsWithChildren> = Fragment) {
  let latest: { value: T } | undefined;
  const root = create(
    <Provider store={store}>
      <QueryProvider>
        <Surroundings>
          <Probe
            useHook={useHook}
            tell={(value) => {
              latest = { value };
            }}
          />
        </Surroundings>
      </QueryProvider>
    </Provider>,
  );
  function getCurrent(): T {
    if (!latest) throw new Error('The hook has not run yet.');
    return latest.value;
  }
  return {
    getCurrent,
    /** Waits until the hook's value passes the test. */
    async until(isReached: (current: T) => unknown): Promise<T> {
      for (let looks = 0; looks < MOST_LOOKS; looks += 1) {
        if (latest && isReached(latest.value)) return latest.value;
        await delay(5);
      }
      throw new Error('The hook never came so far.');
    },
    close: () => root.unmount(),
  };
}
