import { appVersion, env } from '@framework/env/env';
import { isObject } from '@framework/guards/isObject';
import { createHttpClient } from '@framework/http/createHttpClient';
import { getSystemVersion } from '@platform/device/device';
import { isLocalhost } from '@platform/network/localhost';
import { removeForbiddenHeaders } from '@platform/network/requestHeaders';
import type { GlobalAppSettingsService } from './GlobalAppSettingsService';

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

/** Returns the fields of an event under the names used by the service, with the page that the event counts for. */
export function prepPlausiblePayload(input: Fields): Record<string, unknown> {
  const payload: Record<string, unknown> = {};
  for (const [key, value] of Object.entries(input)) {
    if (!value || ignoredFields.has(key)) continue;
    payload[Object.hasOwn(renamedFields, key) ? (renamedFields[key] ?? key) : key] = formatField(key, value);
  }
  const { feedType, postTitle } = payload;
  const parts = [feedType, String(postTitle ?? '').replace(/\s/g, '')].filter(Boolean);
  return { ...payload, url: ['/tarvik', ...parts].join('/') };
}

/** Reports the posts that are seen and pressed in the feed to the event-tracking service. Failures are ignored. */
export class PlausibleService {
  /** The ids of the posts that were reported as seen. */
  readonly pagesLoggedCurrentSession = new Set<string>();
  readonly #appId: string;
  readonly #settings: GlobalAppSettingsService;
  readonly #client;
  readonly #trackLocalHost: boolean;
  /** Resolves once the settings have loaded or failed. Events are too frequent to retry a failure; feeds do that. */
  #settingsSettled?: Promise<void>;

  /** On a developer's machine, events are sent only with `trackLocalHost`. */
  constructor(appId: string, settings: GlobalAppSettingsService, { trackLocalHost = false } = {}) {
    this.#trackLocalHost = trackLocalHost;
    this.#appId = appId;
    this.#settings = settings;
    const system = `Linux; Android ${getSystemVersion().replace('.', '_')}`;
    const agent = `Mozilla/5.0 (${system}) Corla/${appVersion}`;
    this.#client = createHttpClient({
      baseURL: env.engagement.eventsURL,
      headers: removeForbiddenHeaders({ 'User-Agent': agent }),
    });
  }

  /** Reports a post that has come into view, once per app run. */
  trackPostImpression(item: Fields): void {
    const { postId } = item;
    if (postId) {
      if (this.pagesLoggedCurrentSession.has(String(postId))) return;
      this.pagesLoggedCurrentSession.add(String(postId));
    }
    this.trackEvent('postImpression', prepPlausiblePayload(item));
  }

  trackClickEvent(event: Fields): void {
    if (this.#appId) this.trackEvent('onClick', prepPlausiblePayload(event));
  }

  trackDeepLinkEvent(action: Fields): void {
    if (this.#appId) this.trackEvent('deepLink', prepPlausiblePayload(action));
  }

  trackStoryEvent(action: Fields): void {
    if (this.#appId) this.trackEvent('showStory', prepPlausiblePayload({ ...action, feedType: 'story' }));
  }

  trackConversionEvent(revenue: Fields & { amount: string }, properties: Fields = {}): void {
    if (typeof revenue.amount !== 'string') return;
    this.trackEvent('sales', prepPlausiblePayload(properties), revenue);
  }

  /**
   * Sends an event once the settings are loaded, unless they disable tracking. Events are also sent if the settings
   * can't be loaded.
   */
  async trackEvent(name: string, { url = '', ...details }: Fields, revenue?: Fields): Promise<void> {
    if (isLocalhost() && !this.#trackLocalHost) return;
    // An event without a post is meaningless, unless it is a sale.
    if (name !== 'sales' && !(details.postId && details.postTitle)) return;
    const body = {
      domain: this.#appId,
      name,
      props: JSON.stringify(details),
      url,
      ...(revenue && { revenue }),
    };
    this.#settingsSettled ??= this.#settings.getGlobalAppSettings().catch(() => undefined);
    await this.#settingsSettled;
    if (this.#settings.globalAppSettingGetter('isPlausibleAnalyticsEnabled') === false) return;
    await this.#client.post('/api/event', body).catch(() => undefined);
  }
}
