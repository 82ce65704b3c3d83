import { act, render, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren, ReactNode } from 'react';
import { createDomainStore, type DomainSources, DomainStoreProvider } from './store';

type Instances = Readonly<Record<string, unknown>>;

const responsesArrived = () => new Promise((resolve) => setTimeout(resolve));

/** Runs a hook on a page whose domain has the given instances, with an implementation for each. */
export async function renderDomainHook<T>(
  domainName: keyof DomainSources,
  instances: Instances,
  useHook: () => T,
) {
  const store = createDomainStore({ [domainName]: instances });
  const wrapper = ({ children }: PropsWithChildren) => (
    <DomainStoreProvider store={store}>{children}</DomainStoreProvider>
  );
  const { result } = await renderHook(useHook, { wrapper });
  return {
    current: () => result.current,
    /** Runs a function on the hook's value, waits for the responses that are ready, and returns the new value. */
    async runAndWait(run: (value: T) => void): Promise<T> {
      await act(async () => {
        run(result.current);
        await responsesArrived();
      });
      return result.current;
    },
  };
}

/** Renders components of a page whose domain has the given instances, with an implementation for each. */
export async function renderPage(domainName: keyof DomainSources, instances: Instances, page: ReactNode) {
  const store = createDomainStore({ [domainName]: instances });
  const { rerender } = await render(<DomainStoreProvider store={store} />);
  await act(async () => {
    await rerender(<DomainStoreProvider store={store}>{page}</DomainStoreProvider>);
    await responsesArrived();
  });
}
