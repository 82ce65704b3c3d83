import { type App, createApp } from './app';

/** Enters an e-mail address on the login page. */
export async function enterEmail({ page }: App, email = 'june@corla.test'): Promise<void> {
  const field = page.frameLocator('iframe').getByRole('textbox');
  await field.fill(email);
  await field.press('Enter');
}

/** Signs in at the start gate. */
export async function passGate(app: App, email?: string): Promise<void> {
  await app.page.getByRole('button', { name: 'Sign In', exact: true }).click();
  await enterEmail(app, email);
}

/** Signs out, from any screen with the tab bar. */
export async function signOut({ page }: App): Promise<void> {
  await page.getByRole('tab', { name: 'LOYALTY', exact: true }).click();
  await page.getByRole('tab', { name: 'Settings' }).click();
  await page.getByRole('button', { name: 'Sign Out' }).click();
  await page.getByText('Sign In to Corla').filter({ visible: true }).first().waitFor();
}

/** Passes the start gate without signing in. */
export const enterAsGuest = ({ page }: App): Promise<void> =>
  page.getByRole('button', { name: /continue as guest|ゲスト/i }).click();

export async function openAsGuest(path = '/', options?: Parameters<typeof createApp>[0]): Promise<App> {
  const app = await createApp(options);
  await app.open(path);
  await enterAsGuest(app);
  return app;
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
