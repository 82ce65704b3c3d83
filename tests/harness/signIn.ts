import { type App, createApp } from './app';

/** Enters an e-mail address on the login page. */
export async function enterEmail({ page }: App, email = 'june@corla.test'): Promise<void> {
  const field = page.frameLocator('iframe').getByLabel('Email');
  await field.fill(email);
  await field.press('Enter');
}

/** Signs in at the start gate. */
export async function passGate(app: App, email?: string): Promise<void> {
  await app.page.getByRole('button', { name: 'Sign In', exact: true }).click();
  await enterEmail(app, email);
}

/** Opens a path as one of the customers of the local services, such as "june". */
export async function openAs(
  member: string,
  path: string,
  options?: Parameters<typeof createApp>[0],
): Promise<App> {
  const app = await createApp(options);
  await app.open(path);
  await passGate(app, `${member}@corla.test`);
  return app;
}
