import { logAnalyticsEvent } from '@platform/analytics';
import { logError } from '@/core/logging/console';
import { stripPrivate } from '@/core/logging/stripPrivate';

/** Whatever else it holds is a parameter of the event. */
export type GoogleAnalyticsEvent = { eventType?: string; disabled?: boolean; [parameter: string]: unknown };

export class CorlaGoogleAnalyticsAdapter {
  async logEvent({ eventType = 'click', disabled, ...parameters }: GoogleAnalyticsEvent): Promise<void> {
    if (!disabled) await logAnalyticsEvent(eventType, stripPrivate(parameters));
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

/** Nobody waits for an event, and one that fails must not reach the shopper. */
export function sendEvent(event: GoogleAnalyticsEvent): void {
  GoogleAnalyticsProvider.getInstance().client.logEvent(event).catch(logError);
}
