import type { App } from './app';

/** Returns a button of the visible screen. Screens below it have buttons, too. */
export const getButton = ({ page }: App, name: string) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).last();

export const press = (app: App, name: string): Promise<void> => getButton(app, name).click();

/**
 * Waits until a message has appeared and stopped moving. Until then it covers buttons, and would take a press on them.
 */
export const waitForMessage = ({ page }: App, text: string): Promise<void> =>
  page.getByText(text).click({ trial: true });

/** Presses "Retry", and waits for what it loads. A return to the screen also loads it, and may be quicker. */
export async function retry(app: App, loading: Promise<unknown>): Promise<void> {
  await Promise.race([press(app, 'Retry'), loading]);
  await loading;
}
