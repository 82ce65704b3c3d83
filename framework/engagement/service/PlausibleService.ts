import { appVersion, env } from '@framework/env/env';
import { isObject } from '@framework/guards/isObject';
import { createHttpClient } from '@framework/http/createHttpClient';
import { getSystemVersion } from '@platform/device/device';
import { isLocalhost } from '@platform/network/localhost';
import { removeForbiddenHeaders } from '@platform/network/requestHeaders';
import { feedSettings } from './feedSettings';

type Fields = Readonly<Record<string, unknown>>;

const renamedFields: Readonly<Record<string, string>> = {
  name: 'postTitle',
  title: 'postTitle',
  id: 'postId',
  type: 'feedType',
  url: 'destination',
};

/** Fields that only affect how a post is rendered. */
const ignoredFields = new Set([
  'json',
  'backgroundContainer',
  'bottomContainer',
  'middleContainer',
  'cardStyleType',
  'containerStyle',
  'contentType',
  'deepchange',
  'dynamicData',
  'index',
  'key',
  'lockedComponents',
  'plainCard',
  'position',
  'postPosition',
  'private_blocks',
  'private_type',
  'story',
  'tag',
  'topContainer',
]);

function formatField(key: string, value: unknown): unknown {
  if (key === 'tags') return JSON.stringify(value);
  if (key !== 'segmentationValue') return value;
  const answer = isObject(value) ? value : {};
  return answer.value || answer.label || '';
}

/** Returns the fields of an event under the names used by the service. */
export function formatFields(fields: Fields): Fields {
  const entries = Object.entries(fields).filter(([key, value]) => value && !ignoredFields.has(key));
  return Object.fromEntries(
    entries.map(([key, value]) => [
      (Object.hasOwn(renamedFields, key) && renamedFields[key]) || key,
      formatField(key, value),
    ]),
  );
}

/** Reports the posts that are seen and pressed in the feed to the event-tracking service. Failures are ignored. */
export class PlausibleService {
  readonly #seenPosts = new Set<unknown>();
  readonly #client = createHttpClient({
    baseURL: env.engagement.eventsURL,
    headers: removeForbiddenHeaders({
      'User-Agent': `Mozilla/5.0 (Linux; Android ${getSystemVersion().replace('.', '_')}) Corla/${appVersion}`,
    }),
  });
  /** Events are too frequent to request settings again that failed to load. Without them, events are sent. */
  #isEnabled?: Promise<boolean>;

  /** Reports a post that has come into view, once per app run. */
  trackPostImpression(post: Fields): void {
    if (this.#seenPosts.has(post.postId)) return;
    this.#seenPosts.add(post.postId);
    this.#trackPost('postImpression', post);
  }

  trackClickEvent(event: Fields): void {
    this.#trackPost('onClick', event);
  }

  trackDeepLinkEvent(action: Fields): void {
    this.#trackPost('deepLink', action);
  }

  trackStoryEvent(action: Fields): void {
    this.#trackPost('showStory', { ...action, feedType: 'story' });
  }

  #trackPost(name: string, event: Fields): void {
    const fields = formatFields(event);
    // An event without a post is meaningless.
    if (fields.postId && fields.postTitle) void this.trackEvent(name, fields);
  }

  /** Sends an event, unless the settings disable tracking. It counts for a page named after its feed and post. */
  async trackEvent(name: string, fields: Fields, more?: Fields): Promise<void> {
    // A developer's events don't belong in the production service.
    if (isLocalhost() && !/\/\/[\w.-]*localhost\b/.test(env.engagement.eventsURL)) return;
    this.#isEnabled ??= feedSettings.get('isPlausibleAnalyticsEnabled').then(
      (value) => value !== false,
      () => true,
    );
    if (!(await this.#isEnabled)) return;
    const page = [fields.feedType, String(fields.postTitle ?? '').replace(/\s/g, '')].filter(Boolean);
    const event = { domain: env.engagementFeeds.appId, name, props: JSON.stringify(fields), ...more };
    await this.#client
      .post('/api/event', { ...event, url: ['/tarvik', ...page].join('/') })
      .catch(() => undefined);
  }
}

export const plausibleService = new PlausibleService();
