import type { MonitoredUser, MonitoredView, MonitoringSettings } from './monitoring.types';
import { record } from './recorded';

/* The monitoring service, which shows developers how the app performs on a few devices. */

export async function startMonitoring({ applicationId, firstPartyHosts }: MonitoringSettings): Promise<void> {
  record('monitoring', 'startMonitoring', { applicationId, firstPartyHosts });
}

/** Records the shopper's screen. Call it after monitoring has started. */
export async function startReplay(): Promise<void> {
  record('monitoring', 'startReplay');
}

/** Stops sending data until monitoring is started again. */
export async function stopMonitoring(): Promise<void> {
  record('monitoring', 'stopMonitoring');
}

/** Sets the user of the recorded data; undefined removes it. The service remembers the user while it is stopped. */
export async function setUser(user: MonitoredUser | undefined): Promise<void> {
  record('monitoring', 'setUser', user);
}

export async function startView(view: MonitoredView): Promise<void> {
  record('monitoring', 'startView', view);
}
