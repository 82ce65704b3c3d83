import deployment from '@deployment';
import { fetchText } from './fetchText';
import type { RemoteValues } from './remoteConfig.types';

let defaults: RemoteValues = {};
let active: RemoteValues = {};
let fetched: RemoteValues = {};

/** How often the browser asks whether the values have changed; a phone is told by the service. */
const UPDATE_CHECK_MS = 30_000;

export async function setDefaults(values: RemoteValues): Promise<void> {
  defaults = values;
}

/** The browser always asks anew: it has no store of earlier answers to spare. */
export async function setMinimumFetchInterval(_ms: number): Promise<void> {}

async function fetchValues(): Promise<void> {
  const { remoteConfigUrl } = deployment.browser;
  // A preview of a real deployment goes by the defaults.
  if (!remoteConfigUrl) return;
  fetched = JSON.parse(await fetchText(remoteConfigUrl));
}

/** Makes the fetched values the active ones; true when that changed anything. */
export async function activate(): Promise<boolean> {
  const isChanged = JSON.stringify(fetched) !== JSON.stringify(active);
  active = fetched;
  return isChanged;
}

export async function fetchAndActivate(): Promise<boolean> {
  await fetchValues();
  return activate();
}

export const getBoolean = (key: string): boolean => String(active[key] ?? defaults[key]) === 'true';

export const getString = (key: string): string => String(active[key] ?? defaults[key] ?? '');

/** Calls back when new values are there to be activated; gives the function that ends it. */
export function onUpdate(callback: () => void): () => void {
  const timer = setInterval(async () => {
    try {
      await fetchValues();
      if (JSON.stringify(fetched) !== JSON.stringify(active)) callback();
    } catch {
      // The service is away: the next check asks again.
    }
  }, UPDATE_CHECK_MS);
  return () => clearInterval(timer);
}
