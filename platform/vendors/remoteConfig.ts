import deployment from '@deployment';
import { fetchText } from '@platform/network/fetchText';
import type { RemoteValues } from './remoteConfig.types';

let defaults: RemoteValues = {};
let active: RemoteValues = {};
let fetched: RemoteValues = {};

/** How often the browser checks for changed values. On phones the service reports them. */
const UPDATE_CHECK_MS = 30_000;

export async function setRemoteDefaults(values: RemoteValues): Promise<void> {
  defaults = values;
}

/** Does nothing, since the browser caches no values that could replace a request. */
export async function setMinimumFetchInterval(_ms: number): Promise<void> {}

async function fetchValues(): Promise<void> {
  const { remoteConfigUrl } = deployment.browser;
  // A preview of a real deployment has no URL here, and uses the default values.
  if (!remoteConfigUrl) return;
  fetched = { ...JSON.parse(await fetchText(remoteConfigUrl)) };
}

const hasNewValues = (): boolean => JSON.stringify(fetched) !== JSON.stringify(active);

/** Activates the fetched values, and returns whether any has changed. */
export async function activate(): Promise<boolean> {
  const isChanged = hasNewValues();
  active = fetched;
  return isChanged;
}

export async function fetchAndActivate(): Promise<boolean> {
  await fetchValues();
  return activate();
}

export const getBoolean = (key: string): boolean => String(active[key] ?? defaults[key]) === 'true';

export const getString = (key: string): string => String(active[key] ?? defaults[key] ?? '');

/** Calls back when there are new values to activate. Returns the function that unsubscribes. */
export function onUpdate(callback: () => void): () => void {
  const timer = setInterval(async () => {
    try {
      await fetchValues();
      if (hasNewValues()) callback();
    } catch {
      // The service can't be reached; the next check tries again.
    }
  }, UPDATE_CHECK_MS);
  return () => clearInterval(timer);
}
