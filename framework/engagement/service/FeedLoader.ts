import { deleteOldAnswers, readAnswers } from '@framework/engagement/blocks/interactive/storedAnswers';
import { feedHandlers } from '../feedHandlers';
import type { FeedPost, FeedTag, Story } from '../records';
import { cacheFeed, createCacheWriter, readAllCachedPosts, readCachedFeed } from './contentCache';
import type { EngagementService } from './EngagementService';
import { serializeAttributesForFeeds } from './feedAttributes';
import { toFeedPost } from './posts';
import { TarvikError, toErrorCode } from './TarvikError';
import { TarvikService } from './TarvikService';

type Tags = string | readonly string[];

type FeedRequest = {
  /** The fetch resolves only after this has. */
  setPosts: (posts: readonly FeedPost[]) => unknown;
  setTags: (tags: FeedTag[]) => void;
  tags?: Tags;
  /** 1 is the list of posts, 2 the magazine. */
  messageTypeId: number;
  /** A tag selected by the shopper, instead of the feed's own. */
  filter?: Tags;
  /** The slug or id of the initial tag. */
  initialTag?: string;
  isForced?: boolean;
  /** Whether something else has been requested in the meantime. */
  isStale?: () => boolean;
};

/** Removes posts that the service lists twice. Duplicate keys confuse the list, which then renders blank. */
function removeDuplicates(posts: readonly FeedPost[]): readonly FeedPost[] {
  const listed = new Set<string>();
  return posts.filter(({ id }) => {
    if (!id) return true;
    const isNew = !listed.has(id);
    listed.add(id);
    return isNew;
  });
}

/** Fetches the content of feeds, selected for this shopper and in the editors' order. */
export class FeedLoader {
  readonly #client: EngagementService;
  #restoredAnswers?: Promise<void>;
  /** Loaded content whose sort order failed to load, by request. The next load fetches only the order. */
  readonly #unsorted = new Map<string, ReturnType<EngagementService['fetchContent']>>();

  constructor(client: EngagementService) {
    this.#client = client;
  }

  /**
   * Adds the answers stored on the device to the shopper's attributes, once, and deletes those of previous shoppers
   * from the service.
   */
  async #syncAnswers(): Promise<void> {
    this.#restoredAnswers ??= readAnswers().then(
      (answers) => TarvikService.restoreAttributes(answers),
      console.warn,
    );
    await this.#restoredAnswers;
    await deleteOldAnswers(this.#client);
  }

  /** Fetches a feed's tags, and its posts in the editors' order. */
  async #fetchSorted(tags: Tags | undefined, messageTypeId: number, isForced?: boolean) {
    await this.#client.getProfile();
    await this.#syncAnswers().catch(console.warn);
    const attributes = JSON.stringify(serializeAttributesForFeeds(TarvikService.userAttributes));
    const request = { attributes, ...(tags && { tags }) };
    const key = JSON.stringify([messageTypeId, request]);
    const unsorted = isForced ? undefined : this.#unsorted.get(key);
    this.#unsorted.delete(key);
    const content = unsorted ?? this.#client.fetchContent(request, messageTypeId);
    try {
      const posts = await this.#client.sortInbox(
        content.then((loaded) => loaded.posts),
        messageTypeId,
      );
      return { tags: (await content).tags, posts: posts.map(({ message }) => message) };
    } catch (failure) {
      content.then(() => this.#unsorted.set(key, content)).catch(() => undefined);
      throw failure;
    }
  }

  /**
   * Fetches a feed's posts and tags, and passes them to `setPosts` and `setTags`. A failed or stale request leaves the
   * feed unchanged; a failure is reported and returned, not thrown.
   */
  async fetchDiscover({
    filter,
    initialTag,
    isForced,
    isStale = () => false,
    messageTypeId,
    setPosts,
    setTags,
    tags,
  }: FeedRequest): Promise<unknown> {
    const saveToCache = createCacheWriter();
    const attributes = TarvikService.userAttributes;
    try {
      const inbox = await this.#fetchSorted(filter ?? tags, messageTypeId, isForced);
      const posts = removeDuplicates(inbox.posts.map(toFeedPost));
      TarvikService.setKeyedStories(posts);
      if (isStale()) return undefined;
      if (!posts.length) feedHandlers.handleError(TarvikError.EMPTY_FEED);
      const availableTags = filter ? [] : inbox.tags;
      if (!filter) setTags(availableTags);
      const selected = availableTags.find(({ id, slug }) => initialTag && [slug, id].includes(initialTag));
      if (!filter && !initialTag) cacheFeed(saveToCache, { attributes, messageTypeId, tags }, posts);
      await setPosts(selected ? posts.filter((post) => post.tags?.includes(selected.id)) : posts);
      return undefined;
    } catch (failure) {
      feedHandlers.handleError(toErrorCode(failure), failure);
      return failure;
    }
  }

  /** Returns the posts that the feed showed last. */
  async readCached(feed: Pick<FeedRequest, 'messageTypeId' | 'tags'>): Promise<readonly FeedPost[]> {
    const posts = await readCachedFeed({ ...feed, attributes: TarvikService.userAttributes });
    TarvikService.setKeyedStories(posts);
    return posts;
  }

  /** Returns a story from any feed cached on this device, even in a previous app run. */
  async findCachedStory(key: string): Promise<Story | undefined> {
    TarvikService.setKeyedStories(await readAllCachedPosts(TarvikService.userAttributes));
    return TarvikService.findKeyedStory(key);
  }

  /** Fetches a single post by its id or custom id. Its story is then cached. */
  async fetchPost(key: string, by: 'id' | 'customId' = 'id'): Promise<FeedPost | undefined> {
    const message = await (by === 'id' ? this.#client.fetchPost(key) : this.#client.fetchDeeplink(key));
    if (!message) return undefined;
    const post = toFeedPost(message);
    TarvikService.setKeyedStories([post]);
    return post;
  }
}
