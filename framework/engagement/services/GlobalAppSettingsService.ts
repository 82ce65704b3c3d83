import { createServiceClient, path } from '../service/http';

type Setting = { settingKey: string; settingValue: string; dataType?: string };

/** A setting's text as what it stands for. A boolean that is none fails. */
export function dataTypeConverter(value: string, dataType?: string): unknown {
  if (dataType === 'number') return Number(value);
  return dataType === 'boolean' ? JSON.parse(value) : value;
}

/** What the feed's editors have set for the whole app. */
export class GlobalAppSettingsService {
  readonly #appId: string;
  readonly #client;
  readonly #settings = new Map<string, unknown>();
  #isLoaded = false;

  constructor(appId: string, baseURL: string) {
    this.#appId = appId;
    this.#client = createServiceClient({ baseURL });
  }

  async getGlobalAppSettings(): Promise<void> {
    if (this.#isLoaded) return;
    const { data } = await this.#client.get<Setting[]>(path`/App/${this.#appId}/getGlobalAppSettings`);
    this.#isLoaded = true;
    for (const { dataType, settingKey, settingValue } of data) {
      this.#settings.set(settingKey, dataTypeConverter(settingValue, dataType));
    }
  }

  globalAppSettingGetter = (key: string): unknown => this.#settings.get(key);
}
