import type { MonitoredUser, MonitoredView, MonitoringSettings } from './monitoring.types';
import { record } from './recorded';

/** The service that shows developers how the app does on a few devices. */

export async function startMonitoring({ applicationId, firstPartyHosts }: MonitoringSettings): Promise<void> {
  record('monitoring', 'startMonitoring', { applicationId, firstPartyHosts });
}

/** Records what the shopper sees, from the moment that monitoring has started. */
export async function startReplay(): Promise<void> {
  record('monitoring', 'startReplay');
}

/** Nothing is sent any more until it is started again. */
export async function stopMonitoring(): Promise<void> {
  record('monitoring', 'stopMonitoring');
}

/** Whose screens these are, or nobody's. The service remembers it while it is stopped, too. */
export async function setUser(user: MonitoredUser | undefined): Promise<void> {
  record('monitoring', 'setUser', user);
}

export async function startView(view: MonitoredView): Promise<void> {
  record('monitoring', 'startView', view);
}
