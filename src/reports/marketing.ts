import { env } from '@framework/env/env';
import {
  allowForms,
  resetProfile,
  setProfile,
  setPushToken,
  startMarketing,
} from '@platform/vendors/marketing';
import type { MarketingProfile } from '@platform/vendors/marketing.types';
import { getPushToken } from '@platform/vendors/pushToken';
import { getLocale } from '@/core/locale/getLocale';
import { logSentryBreadcrumb } from '@/core/logging/breadcrumbs';
import { logError } from '@/core/logging/console';
import type { VoskCustomer } from '@/records/loyalty/records.generated';
import { notificationPermission, onPermissionGranted } from '@/state/permissions/permissions';

type Customer = Pick<VoskCustomer, 'id' | 'email' | 'firstName' | 'lastName'>;

/** How long the shopper must be away before forms may be shown again. */
const FORM_SESSION_SECONDS = 3600;

let isStarted = false;
let areFormsAllowed = false;

/** Starts the marketing service with the region's own site. */
export async function initKlaviyo(): Promise<void> {
  const { region } = await getLocale();
  await startMarketing(env.klaviyo.siteId[region]);
  isStarted = true;
  logSentryBreadcrumb('Klaviyo started.');
}

/**
 * Allows the marketing service to show its forms. Call it when the first screens are idle, since it freezes a phone
 * briefly.
 */
export async function allowKlaviyoForms(): Promise<void> {
  if (areFormsAllowed) return;
  areFormsAllowed = true;
  if (!isStarted) await initKlaviyo();
  await allowForms(FORM_SESSION_SECONDS);
}

const getKlaviyoProfile = ({ id, email, firstName, lastName }: Customer): MarketingProfile => ({
  externalId: id,
  ...(email && { email }),
  ...(firstName && { firstName }),
  ...(lastName && { lastName }),
});

/** Identifies the customer at the marketing service. */
export function setKlaviyoProfile(customer: Customer): void {
  setProfile(getKlaviyoProfile(customer)).catch(logError);
  // Crash reports must not contain names and e-mail addresses.
  logSentryBreadcrumb('Klaviyo profile set.', { data: { externalId: customer.id } });
}

/** Removes the customer from the marketing service, so that messages for them no longer reach this device. */
export async function clearKlaviyoProfile(): Promise<void> {
  // The service must be running to remove the customer of the last run.
  if (!isStarted) await initKlaviyo();
  await resetProfile();
}

/** Allows the marketing service to send messages to this device. Never rejects. */
export async function setKlaviyoPushToken(): Promise<void> {
  try {
    const token = await getPushToken();
    if (token) await setPushToken(token);
    logSentryBreadcrumb(token ? 'Klaviyo push token set.' : 'Klaviyo push token was not generated.');
  } catch (error) {
    logError(error, 'Error setting Klaviyo push token.');
  }
}

/**
 * Sends the token again as soon as the shopper allows messages. With it, the service records whether the device shows
 * them, and sends none to one that doesn't.
 */
export const sendPushTokenOnceAllowed = (): Promise<void> =>
  onPermissionGranted(notificationPermission, () => void setKlaviyoPushToken());
