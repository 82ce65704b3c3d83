import type { MarketingEvent, MarketingProfile } from './marketing.types';
import { recordCall } from './recordedCalls';

/* The marketing service, which receives the shopper's profile and actions, and shows forms. */

export async function startMarketing(siteId: string): Promise<void> {
  recordCall('marketing', 'startMarketing', siteId);
}

/** Lets the service show its forms. A phone then loads its whole browser, which blocks the app for up to a second. */
export async function allowForms(sessionTimeoutSeconds: number): Promise<void> {
  recordCall('marketing', 'allowForms', sessionTimeoutSeconds);
}

export async function setProfile(profile: MarketingProfile): Promise<void> {
  recordCall('marketing', 'setProfile', profile);
}

/** Removes the profile and the push token from this device. */
export async function resetProfile(): Promise<void> {
  recordCall('marketing', 'resetProfile');
}

/** The token is not recorded, since it allows sending messages to the device. */
export async function setPushToken(_token: string): Promise<void> {
  recordCall('marketing', 'setPushToken');
}

export async function createEvent(event: MarketingEvent): Promise<void> {
  recordCall('marketing', 'createEvent', event);
}
