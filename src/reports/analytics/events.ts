import { logAnalyticsEvent } from '@platform/vendors/analytics';
import { createEvent } from '@platform/vendors/marketing';
import { redact } from '@/core/logging/redact';
import { attempt } from '@/core/utilities/attempt';

/* Events are sent in the background; a failure is only logged. */

/** Sends an event to the analytics service. All properties but the type are its parameters. */
export function sendAnalyticsEvent({
  eventType,
  ...parameters
}: {
  eventType: string;
  [parameter: string]: unknown;
}): void {
  void attempt(() => logAnalyticsEvent(eventType, redact(parameters)));
}

/** Reports an action of the shopper to the marketing service, without empty properties. */
export function sendMarketingEvent(name: string, properties: Record<string, unknown>, value?: number): void {
  const definedProperties = Object.fromEntries(
    Object.entries(properties).filter((entry): entry is [string, NonNullable<unknown>] => entry[1] != null),
  );
  void attempt(() =>
    createEvent({ name, properties: definedProperties, ...(value !== undefined && { value }) }),
  );
}
