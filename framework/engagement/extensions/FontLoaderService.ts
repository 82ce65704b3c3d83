import { env } from '@framework/env/env';
import { loadContentFonts } from './contentFonts';
import type { GlobalAppSettingsService } from './GlobalAppSettingsService';

/** Loads the fonts of the content. */
export class FontLoaderService {
  haveFontsBeenLoaded = false;
  readonly #settings: GlobalAppSettingsService;

  constructor(settings: GlobalAppSettingsService) {
    this.#settings = settings;
  }

  /** Throws if a font is missing that may still become available. Until then, text uses the system font. */
  async loadFonts(): Promise<void> {
    // The app's id in the app-builder.
    const createAppId = this.#settings.globalAppSettingGetter('createPropertyId');
    if (!createAppId || this.haveFontsBeenLoaded) return;
    await loadContentFonts(env.engagement.baseURL, String(createAppId));
    this.haveFontsBeenLoaded = true;
  }
}
