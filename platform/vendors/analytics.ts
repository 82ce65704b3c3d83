import { recordCall } from './recordedCalls';

/* The analytics service, which receives events and the user that they belong to. */

export async function logAnalyticsEvent(name: string, parameters: Record<string, unknown>): Promise<void> {
  recordCall('analytics', name, parameters);
}

export async function setUserId(id: string | null): Promise<void> {
  recordCall('analytics', 'setUserId', id);
}

/** The service drops longer user properties. */
const MAX_VALUE_LENGTH = 36;

/** Sets some of the user's properties and keeps the others. Null removes a property. */
export async function setUserProperties(properties: Record<string, string | null>): Promise<void> {
  const accepted = Object.entries(properties).filter(([, value]) => (value ?? '').length <= MAX_VALUE_LENGTH);
  recordCall('analytics', 'setUserProperties', Object.fromEntries(accepted));
}
