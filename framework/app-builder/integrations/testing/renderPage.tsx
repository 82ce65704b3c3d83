import { StoreProvider } from '@framework/app-builder/store/hooks';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { startIntegrations } from './startIntegrations';

const answered = () => new Promise((resolve) => setTimeout(resolve));

/** Shows parts of a page over a domain whose instances are served by the given implementations. */
export async function renderPage(
  domainName: string,
  instances: Readonly<Record<string, unknown>>,
  page: ReactNode,
) {
  const store = startIntegrations(domainName, instances);
  const { rerender } = await render(<StoreProvider store={store} />);
  await act(async () => {
    await rerender(<StoreProvider store={store}>{page}</StoreProvider>);
    await answered();
  });
}

/** Presses a button, the first of those that are called so, and waits for what is answered at once. */
export const pressButton = (name: string, position = 0) =>
  act(async () => {
    fireEvent.press(screen.getAllByRole('button', { name })[position] ?? screen.root);
    await answered();
  });
