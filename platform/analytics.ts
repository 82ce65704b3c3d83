import { record } from './recorded';

/** The analytics service's events. */
export async function logAnalyticsEvent(name: string, parameters: Record<string, unknown>): Promise<void> {
  record('analytics', name, parameters);
}
