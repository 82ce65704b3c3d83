import type { MarketingEvent, MarketingProfile } from './marketing.types';
import { record } from './recorded';

/** The marketing service: who the shopper is, what they do, and the forms that it shows them. */

export async function startMarketing(siteId: string, formSessionSeconds: number): Promise<void> {
  record('marketing', 'startMarketing', siteId, formSessionSeconds);
}

export async function setProfile(profile: MarketingProfile): Promise<void> {
  record('marketing', 'setProfile', profile);
}

/** The device belongs to nobody's profile any more, its push token included. */
export async function resetProfile(): Promise<void> {
  record('marketing', 'resetProfile');
}

/** The token itself is not noted: whoever has it can write to the device. */
export async function setPushToken(_token: string): Promise<void> {
  record('marketing', 'setPushToken');
}

export async function createEvent(event: MarketingEvent): Promise<void> {
  record('marketing', 'createEvent', event);
}
