import type { MonitoredUser, MonitoredView, MonitoringSettings } from './monitoring.types';
import { recordCall } from './recordedCalls';

/* The monitoring service, which shows developers how the app performs on a few devices. */

export async function startMonitoring({ applicationId, firstPartyHosts }: MonitoringSettings): Promise<void> {
  recordCall('monitoring', 'startMonitoring', { applicationId, firstPartyHosts });
}

/** Records the shopper's screen. Call it after monitoring has started. */
export async function startReplay(): Promise<void> {
  recordCall('monitoring', 'startReplay');
}

/** Stops sending data until monitoring is started again. */
export async function stopMonitoring(): Promise<void> {
  recordCall('monitoring', 'stopMonitoring');
}

/** Sets the user of the recorded data; undefined removes it. The service remembers the user while it is stopped. */
export async function setUser(user: MonitoredUser | undefined): Promise<void> {
  recordCall('monitoring', 'setUser', user);
}

export async function startView(view: MonitoredView): Promise<void> {
  recordCall('monitoring', 'startView', view);
}
