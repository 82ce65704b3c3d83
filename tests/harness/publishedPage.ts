import { type App, createApp } from './app';

/** Makes a post the only one of the feed. */
export const publishPost = (app: App, id: string, content: object): Promise<void> =>
  app.order({
    service: 'engagement',
    match: '"tags":"discover"',
    status: 200,
    body: { tags: [], posts: [{ id, published: 0, message: JSON.stringify({ id, content }) }] },
  });

/** A page that the retailer's staff have published, as the only post. */
export const publishPage = (app: App, screenId: string): Promise<void> =>
  publishPost(app, screenId, { private_type: 'CreateContent', options: { appId: '7', screenId } });

export async function openForYou({ open, page }: App): Promise<void> {
  await open('/');
  await page.getByRole('button', { name: 'Continue As Guest' }).click();
  await page.getByRole('tab', { name: 'For You', exact: true }).tap();
}

export async function openPage(screenId: string, prepare?: (app: App) => Promise<void>): Promise<App> {
  const app = await createApp();
  await publishPage(app, screenId);
  await prepare?.(app);
  await openForYou(app);
  return app;
}
