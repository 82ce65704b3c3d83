import { type ComponentType, Fragment, type PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { create } from 'react-test-renderer';
import { QueryProvider } from '@/core/query/QueryProvider';
import { delay } from '@/core/utilities/timing';
import { store } from '@/state/store';
import { waitFor } from './waitFor';

Object.assign(globalThis, { IS_REACT_NATIVE_TEST_ENVIRONMENT: true });

function Probe<T>({ useHook, onValue }: { useHook: () => T; onValue: (value: T) => void }) {
  'use no memo';
  onValue(useHook());
  return null;
}

/**
 * Runs a hook with the app's store and query cache, but without React Native. In logic tests its requests go to the
 * local services.
 */
export function runHook<T>(useHook: () => T, Wrapper: ComponentType<PropsWithChildren> = Fragment) {
  let latest: { value: T } | undefined;
  const root = create(
    <Provider store={store}>
      <QueryProvider>
        <Wrapper>
          <Probe
            useHook={useHook}
            onValue={(value) => {
              latest = { value };
            }}
          />
        </Wrapper>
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
    until: (condition: (current: T) => unknown): Promise<T> =>
      waitFor(
        () => {
          if (latest && condition(latest.value)) return latest.value;
          throw new Error(`The hook never reached this state: ${condition}`);
        },
        () => delay(5),
      ),
    close: () => root.unmount(),
  };
}
