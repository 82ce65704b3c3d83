import { createPageStore, type PageSources, PageStoreContext } from '@framework/app-builder/store/pageStore';
import { act, fireEvent, renderAsync, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';

const responsesArrived = () => new Promise((resolve) => setTimeout(resolve));

/** Renders components of a page whose domain has the given instances, with an implementation for each. */
export async function renderPage(
  domainName: keyof PageSources,
  instances: Readonly<Record<string, unknown>>,
  page: ReactNode,
) {
  const store = createPageStore({ [domainName]: instances });
  await renderAsync(<PageStoreContext value={store}>{page}</PageStoreContext>);
  await act(responsesArrived);
}

/** Presses the first button with a name, or the one at a position, and waits for the responses that are ready. */
export const pressButton = (name: string, position = 0) =>
  act(async () => {
    fireEvent.press(screen.getAllByRole('button', { name })[position] ?? screen.root);
    await responsesArrived();
  });

/** Wraps a zone of the first version, whose source has the id "shop". */
export const withSource = (shop: unknown, zone: ReactNode) => (
  <PageStoreContext value={createPageStore({ legacy: { shop } })}>{zone}</PageStoreContext>
);
