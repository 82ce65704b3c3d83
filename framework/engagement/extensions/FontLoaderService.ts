import { env } from '@framework/env/env';
import { loadContentFonts } from './contentFonts';
import type { GlobalAppSettingsService } from './GlobalAppSettingsService';

export type AppBuilderEnvironment = 'uat' | 'prod';

/** Loads the fonts of the content. */
export class FontLoaderService {
  haveFontsBeenLoaded = false;
  readonly #settings: GlobalAppSettingsService;
  readonly #legacyPropertyId?: string;
  readonly #baseURL: string;

  constructor(
    settings: GlobalAppSettingsService,
    environment: AppBuilderEnvironment = 'prod',
    legacyPropertyId?: string,
  ) {
    const { baseURL, testBaseURL } = env.engagement;
    this.#settings = settings;
    this.#legacyPropertyId = legacyPropertyId;
    this.#baseURL = environment === 'uat' ? testBaseURL : baseURL;
  }

  /** Throws if a font is missing that may still become available. Until then, text uses the system font. */
  async loadFonts(): Promise<void> {
    // "createPropertyId" is the app's id in the app-builder.
    const propertyId = this.#settings.globalAppSettingGetter('createPropertyId') || this.#legacyPropertyId;
    if (!propertyId || this.haveFontsBeenLoaded) return;
    await loadContentFonts(this.#baseURL, String(propertyId));
    this.haveFontsBeenLoaded = true;
  }
}
