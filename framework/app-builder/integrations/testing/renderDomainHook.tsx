import { createPageStore, type PageSources, PageStoreContext } from '@framework/app-builder/store/pageStore';
import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';

/** Runs a hook on a page whose domain has the given instances, with an implementation for each. */
export async function renderDomainHook<T>(
  domainName: keyof PageSources,
  instances: Readonly<Record<string, unknown>>,
  useHook: () => T,
) {
  const store = createPageStore({ [domainName]: instances });
  const wrapper = ({ children }: PropsWithChildren) => (
    <PageStoreContext value={store}>{children}</PageStoreContext>
  );
  const { result } = await renderHook(useHook, { wrapper });
  return {
    current: () => result.current,
    /** Runs a function on the hook's value, waits for the responses that are ready, and returns the new value. */
    async runAndWait(run: (value: T) => void): Promise<T> {
      await act(async () => {
        run(result.current);
        await new Promise((resolve) => setTimeout(resolve));
      });
      return result.current;
    },
  };
}
