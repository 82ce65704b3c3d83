import { createEvent } from '@platform/vendors/marketing';
import { logError } from '@/core/logging/console';

const isDefined = (entry: [string, unknown]): entry is [string, NonNullable<unknown>] =>
  entry[1] !== undefined && entry[1] !== null;

/** Reports an action of the shopper to the marketing service, without empty properties. */
export function sendMarketingEvent(name: string, properties: Record<string, unknown>, value?: number): void {
  const definedProperties = Object.fromEntries(Object.entries(properties).filter(isDefined));
  createEvent({ name, properties: definedProperties, ...(value !== undefined && { value }) }).catch(logError);
}
