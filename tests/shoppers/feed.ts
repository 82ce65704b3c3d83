import { postsByFeedType } from '@services/engagement/magazine/magazine';
import type { TestServices } from '@services/testing/connectServices';
import type { Outcome } from './memory';

/* The feed, as a shopper uses it. */

const posts = Object.values(postsByFeedType).flat();
const memberPosts = posts.flatMap(({ id, only }) => (only?.['Login Status'] ? id : []));

export const isForMembers = (post: string): boolean => memberPosts.includes(post);

type Block<T> = {
  useBlock: () => T;
  isReady: (block: T) => unknown;
  press: (block: T) => void;
  isShown: (block: T) => unknown;
};

export async function openFeed(services: TestServices) {
  const { env } = await import('@framework/env/env');
  const { engagementService: api } = await import('@framework/engagement/service/EngagementService');
  const { TarvikService } = await import('@framework/engagement/service/TarvikService');
  const { runHook } = await import('@tests/harness/runHook');

  const { baseURL } = env.engagementFeeds;
  const writeAttributes = api.setProfileAttributes.bind(api);
  let pendingWrite: Promise<boolean> | undefined;
  api.setProfileAttributes = (attributes) => {
    pendingWrite = writeAttributes(attributes);
    return pendingWrite;
  };

  /** Answers a post's question. The shopper relies only on what the post then shows. */
  async function answerQuestion<T>({ isReady, isShown, press, useBlock }: Block<T>): Promise<Outcome> {
    // Only a shopper who has seen a post has a profile.
    if (!(await api.getProfileId().catch(() => undefined))) return 'failed';
    const block = runHook(useBlock);
    pendingWrite = undefined;
    press(await block.until(isReady));
    await block.until(() => pendingWrite);
    const isConfirmed = (await pendingWrite) && (await block.until(isShown).then(Boolean, () => false));
    block.close();
    if (isConfirmed) return 'done';
    // The first request may have removed a previous shopper's answers. The last one has sent this answer.
    return (await pendingWrite) ? 'failed' : 'unknown';
  }

  return {
    /** Returns the attributes that select the feed's content, and the data for its text. */
    getReader: () => [TarvikService.userAttributes, TarvikService.dynamicData],
    /** Returns all posts that were visible, even if only for a moment. */
    async readFeed(): Promise<string[]> {
      const { useReportDeviceAttributes } = await import(
        '@/screens/discover/DiscoverHome/useReportDeviceAttributes'
      );
      const { useFeed } = await import('@framework/engagement/feeds/useFeed');
      const { voskOrdersQuery } = await import('@/backend/loyalty/queries/orders');
      const { myDrawingsQuery } = await import('@/backend/drawings/queries');
      const device = runHook(useReportDeviceAttributes);
      await device.until(Boolean);
      device.close();
      const visiblePosts = new Set<string>();
      const feed = runHook(() => {
        const current = useFeed(1, { tags: 'discover' });
        for (const { id } of current.posts) visiblePosts.add(id);
        return current;
      });
      // The feed also has posts of the app itself, with the customer's own data.
      await Promise.allSettled([voskOrdersQuery().fetch(), myDrawingsQuery().fetch()]);
      await feed.until(({ status }) => status !== 'loading');
      feed.close();
      return [...visiblePosts];
    },
    /** Likes a post, or removes the like. */
    async like(segmentationKey: string) {
      const { useLike } = await import('@framework/engagement/blocks/interactive/useAnswer');
      let isLiked = false;
      const outcome = await answerQuestion({
        useBlock: () => useLike({ likeData: { segmentationKey } }),
        isReady: (heart) => heart.isLiked !== undefined,
        press(heart) {
          isLiked = !heart.isLiked;
          heart.like();
        },
        isShown: (heart) => heart.isLiked === isLiked,
      });
      return { isLiked, outcome };
    },
    async vote(segmentationKey: string, values: readonly string[], pick: number): Promise<Outcome> {
      const { useQuestion } = await import('@framework/engagement/blocks/interactive/useAnswer');
      const questionData = { answers: values.map((value) => ({ value })), segmentationKey };
      return answerQuestion({
        useBlock: () => useQuestion({ questionData }, 'poll-clicked').answers[pick],
        isReady: Boolean,
        press: (choice) => choice?.select(),
        isShown: (choice) => choice?.isSelected,
      });
    },
    /** Returns the answers that the service has stored. */
    async readAnswers(): Promise<string[]> {
      const id = await api.getProfileId();
      const profile = await services.fetch(`${baseURL}/Profiles/${encodeURIComponent(id)}`);
      const { attributes }: { attributes: Record<string, string[]> } = await profile.json();
      return Object.entries(attributes).flatMap(([key, values]) => values.map((value) => `${key}: ${value}`));
    },
  };
}
