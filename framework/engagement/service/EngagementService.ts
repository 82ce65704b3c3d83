import { appVersion, buildNumber } from '@framework/env/env';
import { isObject } from '@framework/guards/isObject';
import { createHttpClient } from '@framework/http/createHttpClient';
import { runExclusive } from '@framework/storage/runExclusive';
import { getBundleId, getModel, getSystemVersion, getUniqueId } from '@platform/device/device';
import { getCountry, getLocales, getTimeZone } from '@platform/device/localization';
import { multiGet, multiSet } from '@platform/storage/storage';
import { AxiosError, type AxiosInstance } from 'axios';
import type { EngagementPost, FeedTag } from '../records';
import { getLanguage } from '../render/translations';
import { LAST_FETCH_KEY, readCachedValue, requestWithCache, saveFetchTime } from './contentCache';
import { filterObjects } from './filterObjects';
import { describeFailure, isRetryableError, path, READ_OPTIONS } from './http';
import { type Interaction, Interactions } from './Interactions';
import {
  isNewSince,
  type PostResponse,
  parseMessage,
  sortPosts,
  toFeedTag,
  toListedPost,
  toSinglePost,
} from './posts';

export type EngagementConfig = {
  appId?: string;
  baseURL: string;
  apiKey?: string;
  /** The default feed in content requests: 1 is the list of posts, 2 the magazine. */
  messageTypeId?: number;
  /** How long the inbox stays fresh, in milliseconds. */
  cacheTTL?: number;
  /** How long cached content stays fresh, in minutes. */
  cacheTTLMinutes?: number;
  /** Without `cacheTTLMinutes`: whether content stays fresh until the expiry date in the response. */
  useHTTPCache?: boolean;
};

type Profile = Record<string, unknown> & {
  id: string;
  devices?: Record<string, { id: string; pushToken?: string }>;
};
type ContentRequest = {
  attributes?: string;
  tags?: string | readonly string[];
  fetchSavedAttributes?: boolean;
};
type Content = { posts: EngagementPost[]; tags: FeedTag[] };
export type Product = Record<string, unknown>;
export type ProductFetcher = (
  attributes: unknown,
  interactions: readonly Interaction[],
) => Product[] | undefined | Promise<Product[] | undefined>;

const TEN_MINUTES_MS = 600_000;

const joinTags = (tags?: string | readonly string[]): string | undefined =>
  typeof tags === 'string' ? tags : tags?.join('-');

const readStoredText = async (key: string): Promise<string | undefined> =>
  (await multiGet([key]))[0]?.[1] ?? undefined;

/**
 * The client of the engagement service. Without a profile, most requests throw. A failed request is logged and returns
 * an empty result, unless its method says otherwise.
 */
export class EngagementService {
  readonly baseURL: string;
  readonly environment: 'UAT' | 'PROD';
  readonly cacheTTL: number;
  readonly cacheTTLMinutes?: number;
  readonly useHTTPCache: boolean;
  readonly messageTypeId: number;
  readonly sessionId = `sess_${Math.random().toString(36).slice(2)}_${Date.now()}`;
  readonly networkClient: AxiosInstance;
  appId: string;
  profileId?: string;
  profileData?: Profile;
  userId?: string;
  recommendationSessionId?: string;
  #messages: EngagementPost[] = [];
  #messagesFetchedAt = 0;
  /** The error of the last profile request. */
  #profileFailure?: unknown;
  /**
   * The settings with the order of posts. Cached until the posts have loaded as well, and fetched again if they fail.
   */
  #sortOrder?: Promise<{ data: unknown }>;
  readonly #interactions = new Interactions();

  constructor(config: EngagementConfig) {
    const {
      apiKey = '',
      appId = '',
      baseURL,
      cacheTTL,
      cacheTTLMinutes,
      messageTypeId,
      useHTTPCache,
    } = config;
    this.appId = appId;
    this.baseURL = baseURL;
    this.environment = baseURL.includes('uat') ? 'UAT' : 'PROD';
    this.cacheTTL = typeof cacheTTL === 'number' ? cacheTTL : TEN_MINUTES_MS;
    this.cacheTTLMinutes = typeof cacheTTLMinutes === 'number' ? cacheTTLMinutes : undefined;
    this.useHTTPCache = useHTTPCache === true;
    this.messageTypeId = messageTypeId ?? 1;
    this.networkClient = createHttpClient({
      baseURL,
      headers: { apikey: apiKey, 'Content-Type': 'application/json' },
    });
  }

  #requireProfile(): string {
    if (!this.profileId) throw new Error('Profile not loaded.', { cause: this.#profileFailure });
    return this.profileId;
  }

  /** Updates the profile. Only the status 204 confirms the change. */
  async #writeProfile(url: string, body: unknown, warning: string): Promise<boolean> {
    try {
      return (await this.networkClient.post(url, body)).status === 204;
    } catch (error) {
      console.warn(warning, describeFailure(error));
      return false;
    }
  }

  async setProfileAttributes(attributes: readonly { key: string; value: unknown }[]): Promise<boolean> {
    const warning = 'Unable to set profile attribute';
    // A shopper may answer a post's question before any feed has loaded.
    const profileId = this.profileId ?? (await this.getProfile());
    if (profileId) {
      return this.#writeProfile(path`/Profiles/${profileId}/setAttributes`, attributes, warning);
    }
    console.warn(warning);
    return false;
  }

  async setProfileAttribute(key: string, value: unknown): Promise<boolean> {
    const warning = 'Unable to set profile attribute';
    if (this.profileId) {
      const body = { key, value, appId: this.appId };
      return this.#writeProfile(path`/Profiles/${this.profileId}/setAttribute`, body, warning);
    }
    console.warn(warning);
    return false;
  }

  async setUserID(userId: string): Promise<boolean> {
    this.userId = userId;
    const warning = 'Unable to set userID';
    if (this.profileId) {
      return this.#writeProfile(path`/App/${this.appId}/${this.profileId}/setUserId`, { userId }, warning);
    }
    console.warn(warning);
    return false;
  }

  get #profileKey(): string {
    return `ENGAGEMENT_PROFILE_ID_${this.environment}_${this.appId}`;
  }

  /** Returns the id of the shopper's profile: the one stored on the device, or else a new one from the service. */
  async getProfile(userId?: string, isForced = false, appId?: string): Promise<string | undefined> {
    if (appId !== undefined) this.appId = appId;
    if (userId) this.userId = userId;
    if (this.profileId && this.profileData && !isForced) return this.profileId;
    const stored = isForced ? undefined : await readStoredText(this.#profileKey);
    if (stored) {
      this.profileId = stored;
      return stored;
    }
    try {
      const device = {
        accountId: userId,
        locale: getLocales()[0]?.languageTag,
        country: getCountry(),
        timezone: getTimeZone(),
        deviceIdentifier: await getUniqueId(),
        deviceInfo: JSON.stringify({
          model: getModel(),
          appName: getBundleId(),
          appVersion: `${appVersion}.${buildNumber}`,
          osName: 'Android',
          osVersion: getSystemVersion(),
        }),
      };
      const url = path`/App/${this.appId}/getProfile`;
      // The service returns the same profile for a device on every call, so this POST can be retried.
      const { data } = await this.networkClient.post<Profile | null>(url, device, { isIdempotent: true });
      if (!data?.id) throw new Error('The response contains no profile.');
      this.profileId = data.id;
      this.profileData = data;
      multiSet([[this.#profileKey, data.id]]).catch(() => undefined);
      return data.id;
    } catch (error) {
      this.#profileFailure = error;
      console.error('getProfile', describeFailure(error));
      return undefined;
    }
  }

  async getSegments(attribute: string): Promise<unknown> {
    try {
      const url = path`/App/${this.appId}/getSegments`;
      return (await this.networkClient.get(url, { params: { attribute } })).data;
    } catch (error) {
      console.error('getSegments', describeFailure(error));
      return undefined;
    }
  }

  /** Sends the device's push token if the shopper's profile lists the device with another one. */
  async setPushToken(pushToken: string): Promise<void> {
    const device = this.profileData?.devices?.[await getUniqueId()];
    if (!device || device.pushToken === pushToken) return;
    this.networkClient
      .patch(path`/Devices/${device.id}`, { pushToken })
      .catch((error) => console.error('failed to set push token', describeFailure(error)));
  }

  setAppId(appId: string): void {
    this.appId = appId;
  }

  /** Loads a list of the inbox. All lists share `#messages`, which a failed load leaves unchanged. */
  async #loadInbox(
    fetchMessages: () => Promise<{ data: PostResponse[] }>,
    isNew?: (published: Date) => boolean,
  ): Promise<EngagementPost[]> {
    try {
      const { data } = await fetchMessages();
      this.#messages = data.map(({ attributes, id, inbox, message, published, title }) => {
        const date = new Date(published);
        const post = { id, published: date, message: parseMessage(message), title, inbox, attributes };
        return isNew ? { ...post, isNew: isNew(date) } : post;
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
    return this.#messages.length > 0 && age >= 0 && age < this.cacheTTL;
  }

  async getMessages(): Promise<EngagementPost[]> {
    const profileId = this.#requireProfile();
    if (this.#hasFreshInbox) return this.#messages;
    return this.#loadInbox(() => this.networkClient.get(path`/PublishedMessages/getForProfile/${profileId}`));
  }

  async getInboxMessages(request?: unknown): Promise<EngagementPost[]> {
    const profileId = this.#requireProfile();
    if (this.#hasFreshInbox) return this.#messages;
    const lastFetch = await readStoredText(LAST_FETCH_KEY);
    return this.#loadInbox(
      () => this.networkClient.post(path`/App/${this.appId}/fetchInbox/${profileId}`, request, READ_OPTIONS),
      (published) => isNewSince(published, lastFetch),
    );
  }

  getInboxBySegment(segment: string, segmentOnly?: boolean): Promise<EngagementPost[]> {
    const url = path`/App/${this.appId}/getInboxBySegment/${segment}`;
    return this.#loadInbox(() => this.networkClient.post(url, { segmentOnly }, READ_OPTIONS));
  }

  /**
   * Sorts posts in the order set by the shop's editors. The order is fetched while the posts are loading. Rejects if
   * either fails.
   */
  async sortInbox(
    posts: readonly EngagementPost[] | Promise<readonly EngagementPost[]>,
    messageTypeId = 1,
  ): Promise<EngagementPost[]> {
    const clearSortOrder = () => {
      this.#sortOrder = undefined;
    };
    if (!this.#sortOrder) {
      this.#sortOrder = this.networkClient.get(path`/App/${this.appId}/getAppSettings`);
      this.#sortOrder.catch(clearSortOrder);
    }
    const [sortablePosts, { data }] = await Promise.all([posts, this.#sortOrder]);
    clearSortOrder();
    const name = messageTypeId === 1 ? 'sort' : 'sortStacked';
    return sortPosts(sortablePosts, isObject(data) ? data[name] : undefined);
  }

  /** Loads a post, or returns undefined if there is none. Throws if a retry may succeed. */
  async #findPost(url: string): Promise<EngagementPost | undefined> {
    try {
      const language = [getLanguage(), getCountry()].filter(Boolean).join('-');
      const headers = { 'Accept-Language': language };
      const { data } = await this.networkClient.get<PostResponse | PostResponse[] | null>(url, { headers });
      const [post] = [data].flat();
      if (post && !isObject(post)) throw new AxiosError('The response is not a post.');
      return post ? toSinglePost(post) : undefined;
    } catch (error) {
      if (isRetryableError(error)) throw error;
      return undefined;
    }
  }

  fetchPost(postId: string): Promise<EngagementPost | undefined> {
    return this.#findPost(path`/App/${this.appId}/fetchPost/${postId}`);
  }

  /** Fetches a post by its custom id, as used in links. */
  fetchDeeplink(customId: string): Promise<EngagementPost | undefined> {
    return this.#findPost(path`/App/${this.appId}/fetchPostByCustomIdentifier/${customId}`);
  }

  getDataFromCache(key: string): Promise<unknown> {
    return readCachedValue(key);
  }

  makeRequestWithCache(url: string, body: unknown, isForced = false, tags?: string, usesCache?: boolean) {
    return requestWithCache(this.networkClient, { path: url, body, isForced, usesCache, tags }, this);
  }

  /**
   * Loads the posts of a feed. On failure, returns the cached ones, or none. With `usesCache` false, for callers with
   * their own cache, it throws instead.
   */
  async fetchContent(
    request?: ContentRequest,
    messageTypeId?: number,
    isForced = false,
    usesCache = true,
  ): Promise<Content> {
    const profileId = this.#requireProfile();
    const lastFetch = await readStoredText(LAST_FETCH_KEY);
    const type = messageTypeId || this.messageTypeId;
    const response = await this.makeRequestWithCache(
      path`/App/${this.appId}/fetchContentWithMessageType/${profileId}/${type}`,
      this.userId ? { ...request, fetchSavedAttributes: true } : request,
      isForced,
      joinTags(request?.tags),
      // With a lifetime set, responses must be cached, because the next request reads them.
      usesCache || this.useHTTPCache || this.cacheTTLMinutes !== undefined,
    );
    this.#messagesFetchedAt = Date.now();
    return {
      posts: filterObjects(response?.posts).map((post) => toListedPost(post, lastFetch)),
      tags: filterObjects(response?.tags).map(toFeedTag),
    };
  }

  /** Queues an interaction of the shopper. Interactions are sent in batches. */
  async trackEvent(event: Record<string, unknown>): Promise<unknown> {
    const profileId = this.#requireProfile();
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
      const { data } = await this.networkClient.post(url, { interactions: sent });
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
    const profileId = this.#requireProfile();
    if (typeof fetcher === 'function') return fetcher(userAttributes, this.#interactions.all);
    const sent = [...this.#interactions.queue];
    try {
      const { data: response } = await this.networkClient.post(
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
