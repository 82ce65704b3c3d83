import { appVersion, env } from '@framework/env/env';
import { isObject } from '@framework/guards/isObject';
import { createHttpClient } from '@framework/http/createHttpClient';
import { getSystemVersion } from '@platform/device/device';
import { isLocalPage } from '@platform/network/localPage';
import { allowHeaders } from '@platform/network/requestHeaders';
import type { GlobalAppSettingsService } from './GlobalAppSettingsService';

type Fields = Readonly<Record<string, unknown>>;

const renamed: Readonly<Record<string, string>> = {
  name: 'postTitle',
  title: 'postTitle',
  id: 'postId',
  type: 'feedType',
  url: 'destination',
};

/** Fields that only say how a post is rendered. */
const dropped = new Set([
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

function format(key: string, value: unknown): unknown {
  if (key === 'tags') return JSON.stringify(value);
  if (key !== 'segmentationValue') return value;
  const response = isObject(value) ? value : {};
  return response.value || response.label || '';
}

/** The fields of an event, under the names that the service knows, and the page that the event counts for. */
export function prepPlausiblePayload(input: Fields): Record<string, unknown> {
  const payload: Record<string, unknown> = {};
  for (const [key, value] of Object.entries(input)) {
    if (!value || dropped.has(key)) continue;
    payload[Object.hasOwn(renamed, key) ? (renamed[key] ?? key) : key] = format(key, value);
  }
  const { feedType, postTitle } = payload;
  const parts = [feedType, String(postTitle ?? '').replace(/\s/g, '')].filter(Boolean);
  return { ...payload, url: ['/tarvik', ...parts].join('/') };
}

/** Reports to the event-tracking service which posts are seen and pressed in the feed. Failures are ignored. */
export class PlausibleService {
  readonly pagesLoggedCurrentSession = new Set<string>();
  readonly #appId: string;
  readonly #settings: GlobalAppSettingsService;
  readonly #client;
  readonly #trackLocalHost: boolean;
  /** Ends once the settings have loaded or failed. Only the feeds ask for them again, since events are many. */
  #settled?: Promise<void>;

  /** From a developer's own machine, events are sent only with `trackLocalHost`. */
  constructor(appId: string, settings: GlobalAppSettingsService, { trackLocalHost = false } = {}) {
    this.#trackLocalHost = trackLocalHost;
    this.#appId = appId;
    this.#settings = settings;
    const system = `Linux; Android ${getSystemVersion().replace('.', '_')}`;
    const agent = `Mozilla/5.0 (${system}) Corla/${appVersion}`;
    this.#client = createHttpClient({
      baseURL: env.engagement.eventsURL,
      headers: allowHeaders({ 'User-Agent': agent }),
    });
  }

  /** Reports a post that has come into view, once in each run of the app. */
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
   * Sends an event once the settings are loaded, unless they switch tracking off. Events are also sent if the settings
   * can't be loaded.
   */
  async trackEvent(name: string, { url = '', ...facts }: Fields, revenue?: Fields): Promise<void> {
    if (isLocalPage() && !this.#trackLocalHost) return;
    // An event that names no post says nothing, unless something was bought.
    if (name !== 'sales' && !(facts.postId && facts.postTitle)) return;
    const body = {
      domain: this.#appId,
      name,
      props: JSON.stringify(facts),
      url,
      ...(revenue && { revenue }),
    };
    this.#settled ??= this.#settings.getGlobalAppSettings().catch(() => undefined);
    await this.#settled;
    if (this.#settings.globalAppSettingGetter('isPlausibleAnalyticsEnabled') === false) return;
    await this.#client.post('/api/event', body).catch(() => undefined);
  }
}
