import { env } from '@framework/env/env';
import { resetProfile, setProfile, setPushToken, startMarketing } from '@platform/marketing';
import type { MarketingProfile } from '@platform/marketing.types';
import { getPushToken } from '@platform/pushToken';
import { getLocale } from '@/core/locale/access';
import { logSentryBreadcrumb } from '@/core/logging/breadcrumbs';
import { logError } from '@/core/logging/console';
import type { VoskCustomer } from '@/records/loyalty/records.generated';

type Customer = Pick<VoskCustomer, 'id' | 'email' | 'firstName' | 'lastName'>;

/** How long the shopper may be away before a form counts as not shown yet. */
const FORM_SESSION_SECONDS = 3600;

let isStarted = false;

/** Each region has a marketing site of its own. */
export async function initKlaviyo(): Promise<void> {
  const { regionSelector } = await getLocale();
  await startMarketing(regionSelector(env.klaviyo.siteId), FORM_SESSION_SECONDS);
  isStarted = true;
  logSentryBreadcrumb('Klaviyo started.');
}

export const getKlaviyoProfile = ({ id, email, firstName, lastName }: Customer): MarketingProfile => ({
  externalId: id,
  ...(email && { email }),
  ...(firstName && { firstName }),
  ...(lastName && { lastName }),
});

/** What the shopper does from now on is this customer's. */
export function setKlaviyoProfile(customer: Customer): void {
  setProfile(getKlaviyoProfile(customer)).catch(logError);
  // Crash reports need no name and no address.
  logSentryBreadcrumb('Klaviyo profile set.', { data: { externalId: customer.id } });
}

/** What the shopper does from now on is nobody's, and nothing that is meant for the customer reaches this device. */
export async function clearKlaviyoProfile(): Promise<void> {
  // The service hears nothing sooner, but remembers the customer from the last start.
  if (!isStarted) await initKlaviyo();
  await resetProfile();
}

/** Lets the marketing team write to this device. Never fails. */
export async function setKlaviyoPushToken(): Promise<void> {
  try {
    const token = await getPushToken();
    if (token) await setPushToken(token);
    logSentryBreadcrumb(token ? 'Klaviyo push token set.' : 'Klaviyo push token was not generated.');
  } catch (error) {
    logError(error, 'Error setting Klaviyo push token.');
  }
}
