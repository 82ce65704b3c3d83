import { createHttpClient } from '@framework/http/createHttpClient';
import { filterObjects } from '../service/filterObjects';
import { path } from '../service/http';

type Setting = { settingKey: string; settingValue: string; dataType?: string };

/** Converts a setting's string to its type. Throws for an invalid boolean. */
export function dataTypeConverter(value: string, dataType?: string): unknown {
  if (dataType === 'number') return Number(value);
  return dataType === 'boolean' ? JSON.parse(value) : value;
}

/** The app-wide settings that the feed's editors make. */
export class GlobalAppSettingsService {
  readonly #appId: string;
  readonly #client;
  readonly #settings = new Map<string, unknown>();
  #loading?: Promise<void>;

  constructor(appId: string, baseURL: string) {
    this.#appId = appId;
    this.#client = createHttpClient({ baseURL });
  }

  /** Loads the settings once. After a failure, the next call tries again. */
  getGlobalAppSettings(): Promise<void> {
    this.#loading ??= this.#load().catch((error) => {
      this.#loading = undefined;
      throw error;
    });
    return this.#loading;
  }

  async #load(): Promise<void> {
    const { data } = await this.#client.get<Setting[]>(path`/App/${this.#appId}/getGlobalAppSettings`);
    if (!Array.isArray(data)) throw new Error('The response contains no settings.');
    for (const { dataType, settingKey, settingValue } of filterObjects(data)) {
      try {
        this.#settings.set(settingKey, dataTypeConverter(settingValue, dataType));
      } catch (error) {
        // An invalid setting must not prevent the others from being read.
        console.warn(settingKey, error);
      }
    }
  }

  globalAppSettingGetter = (key: string): unknown => this.#settings.get(key);
}
