import type { App } from './app';

/** A button of the screen on show. Screens below it have buttons, too. */
export const getButton = ({ page }: App, name: string) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).last();

export const press = (app: App, name: string): Promise<void> => getButton(app, name).click();
