import { type App, createApp } from './app';

/** Opens a page that the retailer's staff have published, as the only post of the feed. */
export async function openPage(screenId: string, prepare: (app: App) => Promise<void>): Promise<App> {
  const app = await createApp();
  const content = { private_type: 'CreateContent', options: { appId: '7', screenId } };
  await app.order({
    service: 'engagement',
    match: '"tags":"discover"',
    status: 200,
    body: {
      tags: [],
      posts: [{ id: screenId, published: 0, message: JSON.stringify({ id: screenId, content }) }],
    },
  });
  await prepare(app);
  await app.open('/');
  await app.page.getByRole('button', { name: 'Continue As Guest' }).click();
  await app.page.getByRole('tab', { name: 'For You', exact: true }).tap();
  return app;
}
