import { record } from './recorded';

/** The analytics service: events, and whose they are. */

export async function logAnalyticsEvent(name: string, parameters: Record<string, unknown>): Promise<void> {
  record('analytics', name, parameters);
}

export async function setUserId(id: string | null): Promise<void> {
  record('analytics', 'setUserId', id);
}

/** A property that is null is forgotten; one that is not named keeps its value. */
export async function setUserProperties(properties: Record<string, string | null>): Promise<void> {
  record('analytics', 'setUserProperties', properties);
}
