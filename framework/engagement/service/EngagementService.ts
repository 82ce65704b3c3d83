import { appVersion, buildNumber, env } from '@framework/env/env';
import { isObject } from '@framework/guards/isObject';
import { createHttpClient } from '@framework/http/createHttpClient';
import { isTransient } from '@framework/http/isTransient';
import { getBundleId, getModel, getSystemVersion, getUniqueId } from '@platform/device/device';
import { getCountry, getLocales, getTimeZone } from '@platform/device/localization';
import { multiGet, multiSet } from '@platform/storage/storage';
import { feedHandlers } from '../feedHandlers';
import type { FeedPost } from '../records';
import { path } from './path';
import { type PostResponse, readPost, sortPosts } from './posts';

export type EngagementConfig = { appId: string; baseURL: string };

/** The attributes of the shopper, as JSON, and the tags by which the service selects posts. */
export type ContentRequest = { attributes?: string; tags?: string | readonly string[] };

type Profile = { id: string; devices?: Record<string, { id: string; pushToken?: string }> };

const isContent = (response: unknown): response is { posts: readonly PostResponse[] } =>
  isObject(response) && Array.isArray(response.posts);

/** The client of the engagement service. */
export class EngagementService {
  readonly appId: string;
  readonly client;
  readonly #profileKey: string;
  #profileId?: Promise<string>;

  constructor({ appId, baseURL }: EngagementConfig) {
    this.appId = appId;
    this.client = createHttpClient({
      baseURL,
      // The service has always received an empty key.
      headers: { apikey: '', 'Content-Type': 'application/json' },
    });
    this.#profileKey = `ENGAGEMENT_PROFILE_ID_${baseURL.includes('uat') ? 'UAT' : 'PROD'}_${appId}`;
  }

  /**
   * Returns the id of the shopper's profile, by which the service selects posts: the one stored on the device, or else a
   * new one from the service.
   */
  getProfileId(): Promise<string> {
    this.#profileId ??= this.#loadProfileId().catch((cause) => {
      this.#profileId = undefined;
      throw new Error('Profile not loaded.', { cause });
    });
    return this.#profileId;
  }

  async #loadProfileId(): Promise<string> {
    const stored = (await multiGet([this.#profileKey]))[0]?.[1];
    if (stored) return stored;
    const { id } = await this.fetchProfile();
    multiSet([[this.#profileKey, id]]).catch(() => undefined);
    return id;
  }

  async fetchProfile(): Promise<Profile> {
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
    return data;
  }

  /** Adds attributes to the shopper's profile. Returns whether the service has confirmed the change. */
  async setProfileAttributes(attributes: readonly { key: string; value: unknown }[]): Promise<boolean> {
    try {
      const url = path`/Profiles/${await this.getProfileId()}/setAttributes`;
      return (await this.client.post(url, attributes)).status === 204;
    } catch (failure) {
      console.warn('Unable to set profile attribute', String(failure));
      return false;
    }
  }

  /** Loads the posts of a feed in the editors' order: 1 is the list of posts, 2 the magazine. */
  async fetchPosts(request: ContentRequest, messageTypeId: number): Promise<FeedPost[]> {
    const profileId = await this.getProfileId();
    const url = path`/App/${this.appId}/fetchContentWithMessageType/${profileId}/${messageTypeId}`;
    const [{ data }, { data: settings }] = await Promise.all([
      this.client.post<unknown>(url, request, { isIdempotent: true }),
      this.client.get<unknown>(path`/App/${this.appId}/getAppSettings`),
    ]);
    if (!isContent(data)) throw new Error('The response contains no list of posts.');
    const order = isObject(settings) && settings[messageTypeId === 1 ? 'sort' : 'sortStacked'];
    return sortPosts(data.posts.filter(isObject), order);
  }

  /** Loads a post, or returns undefined if there is none. Throws if a retry may succeed. */
  async #findPost(url: string): Promise<FeedPost | undefined> {
    const language = [feedHandlers.getLanguage(), getCountry()].filter(Boolean).join('-');
    try {
      const headers = { 'Accept-Language': language };
      const { data } = await this.client.get<PostResponse | PostResponse[] | null>(url, { headers });
      const [post] = [data].flat();
      if (post && !isObject(post)) throw new Error('The response is not a post.');
      return post ? readPost(post) : undefined;
    } catch (failure) {
      if (isTransient(failure)) throw failure;
      return undefined;
    }
  }

  fetchPost(postId: string): Promise<FeedPost | undefined> {
    return this.#findPost(path`/App/${this.appId}/fetchPost/${postId}`);
  }

  /** Fetches a post by its custom id, as used in links. */
  fetchDeeplink(customId: string): Promise<FeedPost | undefined> {
    return this.#findPost(path`/App/${this.appId}/fetchPostByCustomIdentifier/${customId}`);
  }
}

export const engagementService = new EngagementService(env.engagementFeeds);
