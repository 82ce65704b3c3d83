import { StoreProvider } from '@framework/app-builder/store/hooks';
import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { startIntegrations } from './startIntegrations';

/** A component's view of a domain whose instances are served by the given implementations. */
export async function renderDomainHook<T>(
  domainName: string,
  instances: Readonly<Record<string, unknown>>,
  useHook: () => T,
) {
  const store = startIntegrations(domainName, instances);
  const wrapper = ({ children }: PropsWithChildren) => (
    <StoreProvider store={store}>{children}</StoreProvider>
  );
  const { result } = await renderHook(useHook, { wrapper });
  return {
    store,
    current: () => result.current,
    /** What the component sees after this, and after the answers that are there already. */
    async after(run: (seen: T) => void): Promise<T> {
      await act(async () => {
        run(result.current);
        await new Promise((resolve) => setTimeout(resolve));
      });
      return result.current;
    },
  };
}
