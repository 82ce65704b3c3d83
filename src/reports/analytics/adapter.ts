import { logAnalyticsEvent } from '@platform/vendors/analytics';
import { logError } from '@/core/logging/console';
import { redact } from '@/core/logging/redact';

/** An event for the analytics service. All other properties are the event's parameters. */
export type GoogleAnalyticsEvent = { eventType?: string; disabled?: boolean; [parameter: string]: unknown };

export class CorlaGoogleAnalyticsAdapter {
  async logEvent({ eventType = 'click', disabled, ...parameters }: GoogleAnalyticsEvent): Promise<void> {
    if (!disabled) await logAnalyticsEvent(eventType, redact(parameters));
  }
}

export class GoogleAnalyticsProvider {
  private static instance?: GoogleAnalyticsProvider;

  readonly client = new CorlaGoogleAnalyticsAdapter();

  static getInstance(): GoogleAnalyticsProvider {
    GoogleAnalyticsProvider.instance ??= new GoogleAnalyticsProvider();
    return GoogleAnalyticsProvider.instance;
  }
}

/** Sends an event in the background; a failure is only logged. */
export function sendAnalyticsEvent(event: GoogleAnalyticsEvent): void {
  GoogleAnalyticsProvider.getInstance().client.logEvent(event).catch(logError);
}
