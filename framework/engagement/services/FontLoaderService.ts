import { env } from '@framework/env/env';
import { registerFont } from '@platform/fontRegistry';
import { createServiceClient, path } from '../service/http';
import { DownloadManager } from './DownloadManager';
import type { GlobalAppSettingsService } from './GlobalAppSettingsService';

type FontRecord = { name: string; format: string; link: string; stylesheet: string };

export type CreateEnvironment = 'uat' | 'prod';

/** Loads the fonts that content is set in. */
export class FontLoaderService {
  haveFontsBeenLoaded = false;
  readonly #settings: GlobalAppSettingsService;
  readonly #legacyPropertyId?: string;
  readonly #downloads: DownloadManager;

  constructor(
    settings: GlobalAppSettingsService,
    environment: CreateEnvironment = 'prod',
    legacyPropertyId?: string,
  ) {
    const { baseURL, testBaseURL } = env.engagement;
    this.#settings = settings;
    this.#legacyPropertyId = legacyPropertyId;
    this.#downloads = new DownloadManager(
      createServiceClient({ baseURL: environment === 'uat' ? testBaseURL : baseURL }),
    );
  }

  /** Throws when a font can't be loaded. Texts are then set in the platform's own. */
  async loadFonts(): Promise<void> {
    const propertyId = this.#settings.globalAppSettingGetter('createPropertyId') || this.#legacyPropertyId;
    if (!propertyId || this.haveFontsBeenLoaded) return;
    const fonts = await this.#downloads.queueDownload(path`/properties/${String(propertyId)}/fonts`);
    await Promise.all((fonts as FontRecord[]).map(this.#load));
    this.haveFontsBeenLoaded = true;
  }

  readonly #load = async ({ link, name }: FontRecord): Promise<void> => {
    const data = await this.#downloads.queueDownload(link, { isolatedNetwork: true });
    await registerFont({ name, data: String(data) });
  };
}
