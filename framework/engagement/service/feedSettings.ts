import { env } from '@framework/env/env';
import { createHttpClient } from '@framework/http/createHttpClient';
import { path } from './path';

type Setting = { settingKey: string; settingValue: unknown; dataType?: string };

const { appId, baseURL } = env.engagementFeeds;
const client = createHttpClient({ baseURL });

async function load(): Promise<readonly (Setting | null)[]> {
  const { data } = await client.get<Setting[]>(path`/App/${appId}/getGlobalAppSettings`);
  if (!Array.isArray(data)) throw new Error('The response contains no settings.');
  return data;
}

let loading: ReturnType<typeof load> | undefined;

/** The app-wide settings that the feed's editors make. They are loaded once; after a failure, the next call tries again. */
export const feedSettings = {
  async get(key: string): Promise<unknown> {
    loading ??= load().catch((failure) => {
      loading = undefined;
      throw failure;
    });
    // Editors may list a setting twice. The last one counts.
    const setting = (await loading).findLast((entry) => entry?.settingKey === key);
    return setting?.dataType === 'boolean' ? String(setting.settingValue) !== 'false' : setting?.settingValue;
  },
};
