import type { InteractiveRecord } from '@framework/engagement/blocks/interactive/useAnswer';
import { magazine } from '@services/engagement/magazine/magazine';
import type { Running } from '@services/testing/startServices';
import type { Answer } from './ledger';

/** The app's first tab, as a shopper uses it. */

const posts = Object.values(magazine).flat();
const forMembers = posts.flatMap(({ id, only }) => (only?.['Login Status'] ? id : []));

export const isForMembers = (post: string): boolean => forMembers.includes(post);

type Block<T> = {
  useBlock: () => T;
  isReady: (block: T) => unknown;
  press: (block: T) => void;
  isShown: (block: T) => unknown;
};

export async function openFeed(world: Running) {
  const { env } = await import('@framework/env/env');
  const { EngagementService } = await import('@framework/engagement/service/EngagementService');
  const { FeedFetches } = await import('@framework/engagement/service/FeedFetches');
  const { Reporters } = await import('@framework/engagement/service/Reporters');
  const { TarvikService } = await import('@framework/engagement/service/TarvikService');
  const { runHook } = await import('@tests/harness/runHook');

  const { appId, baseURL } = env.engagementFeeds;
  const api = new EngagementService({ appId, baseURL, cacheTTL: 0 });
  const write = api.setProfileAttributes.bind(api);
  let writing: Promise<boolean> | undefined;
  api.setProfileAttributes = (attributes) => {
    writing = write(attributes);
    return writing;
  };
  const record: InteractiveRecord = {
    api,
    handleAttributeChange(attributes) {
      TarvikService.userAttributes = attributes;
    },
  };

  /** Presses a block that can be answered. Only what it shows then is told. */
  async function answer<T>({ isReady, isShown, press, useBlock }: Block<T>): Promise<Answer> {
    // Whoever has seen a post has a profile.
    if (!(await api.getProfile())) return 'failed';
    const block = runHook(useBlock);
    writing = undefined;
    press(await block.until(isReady));
    await block.until(() => writing);
    const isTaken = await writing;
    const isTold = isTaken && (await block.until(isShown).then(Boolean, () => false));
    block.close();
    if (!isTaken) return 'unknown';
    return isTold ? 'done' : 'failed';
  }

  return {
    /** What the feed is chosen by, and its texts are filled with. */
    getReader: () => [TarvikService.userAttributes, TarvikService.localDynamicData],
    /** Gives the posts that were there, also if only for a moment. */
    async readFeed(): Promise<string[]> {
      const { useDeviceAttributes } = await import('@/screens/discover/DiscoverHome/useDeviceAttributes');
      const { useFeed } = await import('@framework/engagement/feeds/useFeed');
      const { voskOrdersQuery } = await import('@/backend/loyalty/queries/orders');
      const { myDrawingsQuery } = await import('@/backend/drawings/queries');
      const device = runHook(useDeviceAttributes);
      await device.until(Boolean);
      device.close();
      const fetches = new FeedFetches(api, TarvikService, new Reporters(jest.fn(), jest.fn()));
      const seen = new Set<string>();
      const feed = runHook(() => {
        const current = useFeed({ fetches }, 1, { tags: 'discover' });
        for (const { id } of current.posts) seen.add(id);
        return current;
      });
      // Among the posts are the app's own, with what is the customer's.
      await Promise.allSettled([voskOrdersQuery().fetch(), myDrawingsQuery().fetch()]);
      await feed.until(({ isLoading }) => !isLoading);
      feed.close();
      return [...seen];
    },
    /** Once more, and it is liked no longer. */
    async like(segmentationKey: string) {
      const { useLike } = await import('@framework/engagement/blocks/interactive/useLike');
      let isLiked = false;
      const told = await answer({
        useBlock: () => useLike({ ...record, likeData: { segmentationKey } }),
        isReady: (heart) => heart.isLiked !== undefined,
        press(heart) {
          isLiked = !heart.isLiked;
          heart.like();
        },
        isShown: (heart) => heart.isLiked === isLiked,
      });
      return { isLiked, told };
    },
    async vote(segmentationKey: string, values: readonly string[], pick: number): Promise<Answer> {
      const { useQuestion } = await import('@framework/engagement/blocks/interactive/useQuestion');
      const questionData = { answers: values.map((value) => ({ value })), segmentationKey };
      return answer({
        useBlock: () => useQuestion({ ...record, questionData }, 'poll-clicked').answers[pick],
        isReady: Boolean,
        press: (choice) => choice?.choose(),
        isShown: (choice) => choice?.isChosen,
      });
    },
    /** As the service has them. */
    async readAnswers(): Promise<string[]> {
      const id = await api.getProfile();
      const profile = await world.ask(`${baseURL}/Profiles/${encodeURIComponent(id ?? '')}`);
      const { attributes }: { attributes: Record<string, string[]> } = await profile.json();
      return Object.entries(attributes).flatMap(([key, values]) => values.map((value) => `${key}: ${value}`));
    },
  };
}
