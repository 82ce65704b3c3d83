import type { PostMessage } from '@framework/engagement/records';
import { cacheValue, readCachedValue, rememberShopper } from '@framework/engagement/service/contentCache';
import { type EngagementConfig, EngagementService } from '@framework/engagement/service/EngagementService';
import { filterObjects } from '@framework/engagement/service/filterObjects';
import { path } from '@framework/engagement/service/path';
import { type PostResponse, parseMessage } from '@framework/engagement/service/posts';
import { isObject } from '@framework/guards/isObject';
import { readText } from '@framework/guards/readers';
import { runExclusive } from '@framework/storage/runExclusive';
import { getUniqueId } from '@platform/device/device';
import { multiGet, multiSet } from '@platform/storage/storage';
import { isAxiosError } from 'axios';
import { type Interaction, Interactions } from './Interactions';

type Config = EngagementConfig & {
  /** How long the inbox stays fresh, in milliseconds. */
  cacheTTL?: number;
  /** How long cached content stays fresh, in minutes. */
  cacheTTLMinutes?: number;
  /** Without `cacheTTLMinutes`: whether content stays fresh until the expiry date in the response. */
  useHTTPCache?: boolean;
};

type FullPostResponse = PostResponse & {
  published: string | number;
  title?: string;
  inbox?: unknown;
  attributes?: unknown;
};

/** A post of a feed, by the id under which editors sort it. */
type ListedPost = { id: string; message: PostMessage };

/** A post with the time of its publication. It is new if it was published after the last fetch. */
type DatedPost = ListedPost &
  Omit<FullPostResponse, 'message' | 'published'> & { published: Date; isNew?: boolean };

type ContentRequest = Parameters<EngagementService['fetchPosts']>[0];

export type FeedTag = { id: string; title: string; slug: string; order: number };

type Content = { posts: readonly FullPostResponse[]; tags?: readonly FeedTag[] };

export type Product = Record<string, unknown>;
export type ProductFetcher = (
  attributes: unknown,
  interactions: readonly Interaction[],
) => Product[] | undefined | Promise<Product[] | undefined>;

const toFeedTag = (tag: FeedTag): FeedTag => ({
  ...tag,
  id: readText(tag.id) ?? '',
  slug: readText(tag.slug) ?? '',
  title: readText(tag.title) ?? '',
});

/** A post has no content if the service's text is not valid JSON. */
function parseMessageSafely(text: string): PostMessage {
  try {
    const message = parseMessage(text);
    return {
      ...message,
      tags: filterObjects<{ id?: unknown }>(message.tags as []).map(({ id }) => String(id)),
    };
  } catch {
    return { tags: [] };
  }
}

/** The options of a POST request that only reads data. */
const READ_OPTIONS = { isIdempotent: true };

/** Returns the details of a failed request for the log. */
const describeFailure = (error: unknown): object =>
  isAxiosError(error)
    ? { message: error.message, status: error.response?.status, body: error.response?.data }
    : { message: String(error) };

const LAST_FETCH_KEY = 'LAST_ENGAGEMENT_FETCH';
const MINUTE_MS = 60_000;

const isContent = (response: unknown): response is Content =>
  isObject(response) && Array.isArray(response.posts);

const readLastFetch = async () => (await multiGet([LAST_FETCH_KEY]))[0]?.[1] ?? undefined;
const saveFetchTime = () => void multiSet([[LAST_FETCH_KEY, String(Date.now())]]).catch(() => undefined);

/** Before the first fetch, no post is new. */
const isNewSince = (published: Date, lastFetch?: string): boolean =>
  lastFetch !== undefined && published.getTime() > Number.parseInt(lastFetch, 10);

/**
 * The client of the engagement service with the operations that feeds don't need: the inbox, interactions,
 * recommended products, and a cache of responses. A failed request is logged and returns an empty result.
 */
export class FullEngagementService extends EngagementService {
  readonly sessionId = `sess_${Math.random().toString(36).slice(2)}_${Date.now()}`;
  recommendationSessionId?: string;
  readonly #config: Config;
  #messages: DatedPost[] = [];
  #messagesFetchedAt = 0;
  readonly #interactions = new Interactions();
  #profileId?: string;
  profile?: Awaited<ReturnType<EngagementService['fetchProfile']>>;

  constructor(config: Config) {
    super(config);
    this.#config = config;
  }

  override async fetchProfile() {
    this.profile = await super.fetchProfile();
    return this.profile;
  }

  /** Loads the shopper's profile, without which the service can't select content. */
  async getProfile(): Promise<string | undefined> {
    this.#profileId = await this.getProfileId().catch(({ cause }) => {
      console.error('getProfile', describeFailure(cause));
      return undefined;
    });
    return this.#profileId;
  }

  requireProfile(): string {
    if (!this.#profileId) throw new Error('Profile not loaded.');
    return this.#profileId;
  }

  async #changeProfile(createUrl: (profileId: string) => string, body: unknown): Promise<boolean> {
    try {
      return (await this.client.post(createUrl(this.requireProfile()), body)).status === 204;
    } catch (error) {
      console.warn('Unable to change the profile', describeFailure(error));
      return false;
    }
  }

  setProfileAttribute(key: string, value: unknown): Promise<boolean> {
    const body = { key, value, appId: this.appId };
    return this.#changeProfile((id) => path`/Profiles/${id}/setAttribute`, body);
  }

  setUserID(userId: string): Promise<boolean> {
    return this.#changeProfile((id) => path`/App/${this.appId}/${id}/setUserId`, { userId });
  }

  async getSegments(attribute: string): Promise<unknown> {
    try {
      const url = path`/App/${this.appId}/getSegments`;
      return (await this.client.get(url, { params: { attribute } })).data;
    } catch (error) {
      console.error('getSegments', describeFailure(error));
      return undefined;
    }
  }

  /** Sends the device's push token if the shopper's profile lists the device with another one. */
  async setPushToken(pushToken: string): Promise<void> {
    const device = this.profile?.devices?.[await getUniqueId()];
    if (!device || device.pushToken === pushToken) return;
    this.client
      .patch(path`/Devices/${device.id}`, { pushToken })
      .catch((error) => console.error('failed to set push token', describeFailure(error)));
  }

  /** Loads a list of the inbox. All lists share `#messages`, which a failed load leaves unchanged. */
  async #loadInbox(
    fetchMessages: () => Promise<{ data: FullPostResponse[] }>,
    isNew?: (published: Date) => boolean,
  ): Promise<DatedPost[]> {
    try {
      const { data } = await fetchMessages();
      this.#messages = data.map(({ message, published, ...post }) => {
        const date = new Date(published);
        const dated = { ...post, message: parseMessage(message), published: date };
        return isNew ? { ...dated, isNew: isNew(date) } : dated;
      });
      this.#messagesFetchedAt = Date.now();
      if (isNew) saveFetchTime();
    } catch (error) {
      console.error('Unable to fetch inbox messages', describeFailure(error));
    }
    return this.#messages;
  }

  get #hasFreshInbox(): boolean {
    const age = Date.now() - this.#messagesFetchedAt;
    // A negative age means that the clock was set back.
    return this.#messages.length > 0 && age >= 0 && age < (this.#config.cacheTTL ?? 10 * MINUTE_MS);
  }

  async getMessages(): Promise<DatedPost[]> {
    const profileId = this.requireProfile();
    if (this.#hasFreshInbox) return this.#messages;
    return this.#loadInbox(() => this.client.get(path`/PublishedMessages/getForProfile/${profileId}`));
  }

  async getInboxMessages(request?: unknown): Promise<DatedPost[]> {
    const profileId = this.requireProfile();
    if (this.#hasFreshInbox) return this.#messages;
    const lastFetch = await readLastFetch();
    return this.#loadInbox(
      () => this.client.post(path`/App/${this.appId}/fetchInbox/${profileId}`, request, READ_OPTIONS),
      (published) => isNewSince(published, lastFetch),
    );
  }

  getInboxBySegment(segment: string, segmentOnly?: boolean): Promise<DatedPost[]> {
    const url = path`/App/${this.appId}/getInboxBySegment/${segment}`;
    return this.#loadInbox(() => this.client.post(url, { segmentOnly }, READ_OPTIONS));
  }

  /** Returns the cached response if it is fresh enough, or if the service fails. */
  async #requestContent(url: string, request: ContentRequest, isForced: boolean) {
    const isSameShopper = rememberShopper();
    const { cacheTTLMinutes, useHTTPCache = false } = this.#config;
    const key = [url, ...(request.tags ? [[request.tags].flat().join('-')] : [])].join('/');
    const [stored, expiresAt, expiresAtHeader] = await Promise.all(
      [key, `${key}/expiresAt`, `${key}/expiresAtHeaders`].map(readCachedValue),
    );
    const expiry = cacheTTLMinutes === undefined ? useHTTPCache && expiresAtHeader : expiresAt;
    if (isContent(stored) && Number(expiry) > Date.now() && !isForced) return stored;
    try {
      const { data, headers } = await this.client.post<unknown>(url, request, READ_OPTIONS);
      if (!isContent(data)) throw new Error('The response contains no list of posts.');
      saveFetchTime();
      if (isSameShopper()) {
        cacheValue(key, data);
        cacheValue(`${key}/expiresAt`, Date.now() + MINUTE_MS * (cacheTTLMinutes ?? 0));
        cacheValue(`${key}/expiresAtHeaders`, Date.parse(headers.expires) || 0);
      }
      return data;
    } catch {
      return isContent(stored) ? stored : undefined;
    }
  }

  /** Loads the posts and tags of a feed. */
  async fetchContent(request: ContentRequest = {}, messageTypeId = 1, isForced = false) {
    const profileId = this.requireProfile();
    const lastFetch = await readLastFetch();
    const url = path`/App/${this.appId}/fetchContentWithMessageType/${profileId}/${messageTypeId}`;
    const content = await this.#requestContent(url, request, isForced);
    return {
      posts: filterObjects(content?.posts).map((response): DatedPost => {
        const published = new Date(response.published);
        return {
          ...response,
          message: parseMessageSafely(response.message),
          published,
          isNew: isNewSince(published, lastFetch),
        };
      }),
      tags: filterObjects(content?.tags).map(toFeedTag),
    };
  }

  /** Queues an interaction of the shopper. Interactions are sent in batches. */
  async trackEvent(event: Record<string, unknown>): Promise<unknown> {
    const profileId = this.requireProfile();
    const details = {
      session_id: this.sessionId,
      profile_id: profileId,
      timestamp: new Date().toISOString(),
    };
    this.#interactions.add(Object.assign(event, details));
    // One request at a time, or else the service would receive pending interactions twice.
    return runExclusive(`interactions/${this.sessionId}`, () => this.#sendInteractions(profileId));
  }

  async #sendInteractions(profileId: string): Promise<unknown> {
    if (!this.#interactions.isDue) return undefined;
    const sent = [...this.#interactions.queue];
    try {
      const url = path`/App/${this.appId}/interactions/${profileId}`;
      const { data } = await this.client.post(url, { interactions: sent });
      if (isObject(data) && data.success === true) {
        this.#interactions.remove(sent);
        return data;
      }
      console.warn('Unable to save interactions', data);
    } catch {
      // Unsent interactions are included in the next batch.
    }
    return null;
  }

  getEventQueue = (): readonly Interaction[] => this.#interactions.queue;

  getEvents = (): readonly Interaction[] => this.#interactions.all;

  /** Loads products for this shopper, selected by the service or by the given function. */
  async fetchPersonalizedFeed(
    userAttributes: unknown,
    fetcher?: ProductFetcher,
  ): Promise<Product[] | undefined> {
    const profileId = this.requireProfile();
    if (typeof fetcher === 'function') return fetcher(userAttributes, this.#interactions.all);
    const sent = [...this.#interactions.queue];
    try {
      const { data: response } = await this.client.post(
        path`/App/${this.appId}/fetchInteractions/${profileId}`,
        { userAttributes, queuedInteractions: sent, engagementSessionId: this.sessionId },
      );
      this.#interactions.remove(sent);
      const { products, sessionId } = response?.data ?? {};
      if (sessionId) this.recommendationSessionId = sessionId;
      if (Array.isArray(products) && products.length > 0) return products;
      console.warn('No products returned', response);
      return [];
    } catch (error) {
      console.error('fetchPersonalizedFeed', describeFailure(error));
      return undefined;
    }
  }
}
