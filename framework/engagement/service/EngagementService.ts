import { appVersion, buildNumber } from '@framework/env/env';
import { isObject } from '@framework/guards/isObject';
import { createHttpClient } from '@framework/http/createHttpClient';
import { getBundleId, getModel, getSystemVersion, getUniqueId } from '@platform/device/device';
import { getCountry, getLocales, getTimeZone } from '@platform/device/localization';
import { multiGet, multiSet } from '@platform/storage/storage';
import { AxiosError } from 'axios';
import { feedHandlers } from '../feedHandlers';
import type { PostMessage } from '../records';
import { filterObjects } from './filterObjects';
import { describeFailure, isRetryableError, path, READ_OPTIONS } from './http';
import { type ListedPost, type PostResponse, parseMessageSafely, sortPosts, toListedPost } from './posts';

export type EngagementConfig = { appId: string; baseURL: string };

/** The attributes of the shopper, as JSON, and the tags by which the service selects posts. */
type ContentRequest = { attributes?: string; tags?: string | readonly string[] };

type Profile = { id: string; devices?: Record<string, { id: string; pushToken?: string }> };

const isContent = (response: unknown): response is { posts: readonly PostResponse[] } =>
  isObject(response) && Array.isArray(response.posts);

/** The client of the engagement service. */
export class EngagementService {
  readonly appId: string;
  readonly client;
  readonly #profileKey: string;
  #profileId?: string;
  profile?: Profile;
  /** The error of the last profile request. */
  #profileFailure?: unknown;
  /**
   * The settings with the order of posts. Cached until the posts have loaded as well, and fetched again if they fail.
   */
  #sortOrder?: Promise<{ data: unknown }>;

  constructor({ appId, baseURL }: EngagementConfig) {
    this.appId = appId;
    this.client = createHttpClient({
      baseURL,
      // The service has always received an empty key.
      headers: { apikey: '', 'Content-Type': 'application/json' },
    });
    this.#profileKey = `ENGAGEMENT_PROFILE_ID_${baseURL.includes('uat') ? 'UAT' : 'PROD'}_${appId}`;
  }

  /** Returns the id of the loaded profile, without which the service can't select content. */
  requireProfile(): string {
    if (!this.#profileId) throw new Error('Profile not loaded.', { cause: this.#profileFailure });
    return this.#profileId;
  }

  /** Returns the id of the shopper's profile: the one stored on the device, or else a new one from the service. */
  async getProfile(): Promise<string | undefined> {
    if (this.profile) return this.profile.id;
    const stored = (await multiGet([this.#profileKey]))[0]?.[1];
    if (stored) {
      this.#profileId = stored;
      return stored;
    }
    try {
      const device = {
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
      const { data } = await this.client.post<Profile | null>(url, device, { isIdempotent: true });
      if (!data?.id) throw new Error('The response contains no profile.');
      this.#profileId = data.id;
      this.profile = data;
      multiSet([[this.#profileKey, data.id]]).catch(() => undefined);
      return data.id;
    } catch (error) {
      this.#profileFailure = error;
      console.error('getProfile', describeFailure(error));
      return undefined;
    }
  }

  /** Adds attributes to the shopper's profile. Returns whether the service has confirmed the change. */
  async setProfileAttributes(attributes: readonly { key: string; value: unknown }[]): Promise<boolean> {
    try {
      // A shopper may answer a post's question before any feed has loaded.
      if (!this.#profileId) await this.getProfile();
      const url = path`/Profiles/${this.requireProfile()}/setAttributes`;
      return (await this.client.post(url, attributes)).status === 204;
    } catch (error) {
      console.warn('Unable to set profile attribute', describeFailure(error));
      return false;
    }
  }

  /** Loads the posts of a feed: 1 is the list of posts, 2 the magazine. Throws if the service fails. */
  async fetchPosts(request: ContentRequest, messageTypeId: number): Promise<ListedPost[]> {
    const profileId = this.requireProfile();
    const url = path`/App/${this.appId}/fetchContentWithMessageType/${profileId}/${messageTypeId}`;
    const { data } = await this.client.post<unknown>(url, request, READ_OPTIONS);
    if (!isContent(data)) throw new Error('The response contains no list of posts.');
    return filterObjects(data.posts).map(toListedPost);
  }

  /**
   * Sorts posts in the order set by the shop's editors. The order is fetched while the posts are loading. Rejects if
   * either fails.
   */
  async sortInbox(
    posts: readonly ListedPost[] | Promise<readonly ListedPost[]>,
    messageTypeId = 1,
  ): Promise<ListedPost[]> {
    const clearSortOrder = () => {
      this.#sortOrder = undefined;
    };
    if (!this.#sortOrder) {
      this.#sortOrder = this.client.get(path`/App/${this.appId}/getAppSettings`);
      this.#sortOrder.catch(clearSortOrder);
    }
    const [sortablePosts, { data }] = await Promise.all([posts, this.#sortOrder]);
    clearSortOrder();
    const name = messageTypeId === 1 ? 'sort' : 'sortStacked';
    return sortPosts(sortablePosts, isObject(data) ? data[name] : undefined);
  }

  /** Loads a post, or returns undefined if there is none. Throws if a retry may succeed. */
  async #findPost(url: string): Promise<PostMessage | undefined> {
    try {
      const language = [feedHandlers.getLanguage(), getCountry()].filter(Boolean).join('-');
      const headers = { 'Accept-Language': language };
      const { data } = await this.client.get<PostResponse | PostResponse[] | null>(url, { headers });
      const [post] = [data].flat();
      if (post && !isObject(post)) throw new AxiosError('The response is not a post.');
      return post ? parseMessageSafely(post.message) : undefined;
    } catch (error) {
      if (isRetryableError(error)) throw error;
      return undefined;
    }
  }

  fetchPost(postId: string): Promise<PostMessage | undefined> {
    return this.#findPost(path`/App/${this.appId}/fetchPost/${postId}`);
  }

  /** Fetches a post by its custom id, as used in links. */
  fetchDeeplink(customId: string): Promise<PostMessage | undefined> {
    return this.#findPost(path`/App/${this.appId}/fetchPostByCustomIdentifier/${customId}`);
  }
}
