import { env } from '@framework/env/env';
import { runExclusive } from '@framework/storage/runExclusive';
import * as service from '@platform/vendors/monitoring';
import type { MonitoredUser, MonitoredView, MonitoringSettings } from '@platform/vendors/monitoring.types';
import { useEffect } from 'react';
import { isStringArray } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';
import { getLocale } from '@/core/locale/getLocale';
import { logError } from '@/core/logging/console';
import { redactText } from '@/core/logging/redactText';
import { useStoreFlag } from '@/core/store/flags';
import { getDeviceId } from '@/core/utilities/device';
import type { VoskCustomer } from '@/records/loyalty/records.generated';

/*
 * The monitoring service, which runs on few devices. On all others it is never loaded; user and screen are only stored
 * here, in case it starts later.
 */

let isRunning = false;
let user: MonitoredUser | undefined;
let view: MonitoredView | undefined;

async function getSettings(): Promise<MonitoringSettings> {
  const { region } = await getLocale();
  const { shopify, vosk } = env.dataSource;
  const firstPartyUrls = [env.corla.baseUrl[region], shopify.shop[region].baseUrl, vosk[region].domain];
  return {
    ...env.dataDog,
    firstPartyHosts: firstPartyUrls.map((url) => new URL(url).hostname),
    redactText,
  };
}

async function start(): Promise<void> {
  await service.startMonitoring(await getSettings());
  isRunning = true;
  service.startReplay().catch(logError);
  await service.setUser(user);
  if (view) await service.startView(view);
}

async function stop(): Promise<void> {
  isRunning = false;
  await service.stopMonitoring();
}

export const setMonitoringEnabled = (isEnabled: boolean): Promise<void> =>
  runExclusive('monitoring', async () => {
    if (isEnabled !== isRunning) await (isEnabled ? start() : stop());
  });

async function applyAllowlist(allowlist: string): Promise<void> {
  const deviceId = await getDeviceId();
  const devices = parseJSON(allowlist, isStringArray, { ignoreError: true });
  await setMonitoringEnabled(devices?.includes(deviceId) ?? false);
}

/** Monitors this device while remote configuration lists it. */
export function useMonitoring(): void {
  const { rum_whitelist } = useStoreFlag('remoteConfig');
  useEffect(() => void applyAllowlist(rum_whitelist).catch(logError), [rum_whitelist]);
}

type Customer = Pick<VoskCustomer, 'id' | 'email' | 'firstName' | 'lastName'>;

export function setDatadogUser({ id, email, firstName, lastName }: Customer): void {
  const name = (firstName ? `${firstName} ` : '') + (lastName ?? '');
  user = { id, name, ...(email && { email }) };
  if (isRunning) service.setUser(user).catch(logError);
}

export async function clearDatadogUser(): Promise<void> {
  user = undefined;
  if (isRunning) await service.setUser(undefined);
}

/** Shortens a path such as "/drawings/:id/:size" to "/drawings/:id". */
function dropLastParameter(path: string): string {
  const end = path.lastIndexOf('/:');
  return end > 0 ? path.slice(0, end) : path;
}

/** Reports the visible screen to the service. Everything else is monitored as part of it. */
export function startView(path: string, attributes: object): void {
  view = {
    key: path.replace(/^\//, ''),
    name: dropLastParameter(path),
    attributes,
    startedAt: Date.now(),
  };
  if (isRunning) service.startView(view).catch(logError);
}
