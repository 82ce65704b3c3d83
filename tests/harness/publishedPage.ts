import { type App, createApp } from './app';

/** Replaces the feed's posts by the given contents, each under the id of its post. */
export const publishPosts = (app: App, contents: Readonly<Record<string, object>>): Promise<void> =>
  app.intercept({
    service: 'engagement',
    match: '"tags":"discover"',
    status: 200,
    body: {
      tags: [],
      posts: Object.entries(contents).map(([id, content]) => ({
        id,
        published: 0,
        message: JSON.stringify({ id, content }),
      })),
    },
  });

export const publishPost = (app: App, id: string, content: object): Promise<void> =>
  publishPosts(app, { [id]: content });

/** The content of a post that shows a published page. */
export const pageContent = (screenId: string) => ({
  private_type: 'CreateContent',
  options: { appId: '7', screenId },
});

export const publishPostWithPage = (app: App, screenId: string): Promise<void> =>
  publishPost(app, screenId, pageContent(screenId));

export async function openForYou({ open, page }: App): Promise<void> {
  await open('/');
  await page.getByRole('button', { name: 'Continue As Guest' }).click();
  await page.getByRole('tab', { name: 'For You', exact: true }).tap();
}

export async function openPublishedPage(
  screenId: string,
  prepare?: (app: App) => Promise<void>,
): Promise<App> {
  const app = await createApp();
  await publishPostWithPage(app, screenId);
  await prepare?.(app);
  await openForYou(app);
  return app;
}
