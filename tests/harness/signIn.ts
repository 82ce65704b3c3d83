import { type App, createApp } from './app';

/** On the login page. */
export async function enterEmail({ page }: App, email = 'june@corla.test'): Promise<void> {
  const field = page.frameLocator('iframe').getByLabel('Email');
  await field.fill(email);
  await field.press('Enter');
}

/** Goes through the start gate by the login page. */
export async function passGate(app: App, email?: string): Promise<void> {
  await app.page.getByRole('button', { name: 'Sign In', exact: true }).click();
  await enterEmail(app, email);
}

/** The app at a path, as a link leads there, with one of the local services' customers ("june", say) signed in. */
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
