import type { MarketingEvent, MarketingProfile } from './marketing.types';
import { record } from './recorded';

/** The marketing service, which learns who the shopper is and what they do, and shows them forms. */

export async function startMarketing(siteId: string): Promise<void> {
  record('marketing', 'startMarketing', siteId);
}

/**
 * Lets the service show its forms. A phone loads its whole browser for them at once, and does nothing else for up to a
 * second.
 */
export async function allowForms(sessionSeconds: number): Promise<void> {
  record('marketing', 'allowForms', sessionSeconds);
}

export async function setProfile(profile: MarketingProfile): Promise<void> {
  record('marketing', 'setProfile', profile);
}

/** Removes the profile and the push token from this device. */
export async function resetProfile(): Promise<void> {
  record('marketing', 'resetProfile');
}

/** The token is not recorded, since it allows sending messages to the device. */
export async function setPushToken(_token: string): Promise<void> {
  record('marketing', 'setPushToken');
}

export async function createEvent(event: MarketingEvent): Promise<void> {
  record('marketing', 'createEvent', event);
}
