import { removeAnswers } from '@framework/engagement/blocks/interactive/storedAnswers';
import { clearContentCache } from '@framework/engagement/service/contentCache';
import { setVoskCustomerId } from '@/backend/client/secureItems';
import { duringSession } from '@/core/session/session';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { deleteStorageValue, setStorageValue } from '@/core/storage/storage';
import type { VoskCustomer } from '@/records/loyalty/records.generated';
import { clearAnalyticsUser, setAnalyticsUserProperties } from '@/reports/analytics/userProperties';
import { guestAttributes } from '@/reports/attributes/attributes';
import { getStyleQuizAnswersFromVoskCustomer, quizAnswersToAttributes } from '@/reports/attributes/styleQuiz';
import { updateTarvikUserAttributes } from '@/reports/attributes/userAttributes';
import { clearBluedotMetadata, setBluedotMetadata } from '@/reports/geofencing/geofencing';
import { clearKlaviyoProfile, setKlaviyoProfile, setKlaviyoPushToken } from '@/reports/marketing';
import { clearDatadogUser, setDatadogUser } from '@/reports/monitoring';
import { voskCustomerToAttributes } from './voskCustomerToAttributes';

/** Sends the feed the member's attributes, which decide its content. */
async function updateCustomerAttributes(customer: VoskCustomer): Promise<void> {
  const attributes = await duringSession(voskCustomerToAttributes(customer));
  const answers = getStyleQuizAnswersFromVoskCustomer(customer);
  updateTarvikUserAttributes({ ...attributes, ...(answers && quizAnswersToAttributes(answers)) });
}

/** Removes the answers of the style quiz, since the next shopper has not taken the quiz. */
async function clearAnswers(): Promise<void> {
  const removed = await removeAnswers();
  updateTarvikUserAttributes(Object.fromEntries(removed.map((key) => [key, null])));
}

/**
 * Removes the customer from the feed: their responses, their attributes, and the content that was selected for them.
 */
const clearFeedUser = () =>
  Promise.all([clearContentCache(), clearAnswers(), updateTarvikUserAttributes(guestAttributes)]);

type OutsideService = {
  /** Identifies the customer at the service. */
  identify: (customer: VoskCustomer) => unknown;
  /** Removes the customer from the service, at sign-out. */
  clear: () => unknown;
};

/** The outside services that identify the customer. */
const services: readonly OutsideService[] = [
  { identify: setBluedotMetadata, clear: clearBluedotMetadata },
  { identify: setDatadogUser, clear: clearDatadogUser },
  { identify: setKlaviyoProfile, clear: clearKlaviyoProfile },
  { identify: (customer) => setAnalyticsUserProperties(customer), clear: clearAnalyticsUser },
  { identify: updateCustomerAttributes, clear: clearFeedUser },
];

/** Calls each service, even if another one fails. */
const callAll = (call: (service: OutsideService) => unknown) =>
  Promise.all(services.map(async (service) => call(service)));

/** Identifies the member on the device and at the outside services. */
export async function introduceCustomer(customer: VoskCustomer): Promise<void> {
  // Stored on the device, since the services remember the customer even after the session is gone.
  const stored = setStorageValue(AsyncStorageKeys.KnownToServices, true);
  const identified = callAll(({ identify }) => identify(customer));
  await Promise.all([stored, identified, setVoskCustomerId(customer.id), setKlaviyoPushToken()]);
}

/** Removes the customer from the outside services. */
export async function forgetCustomer(): Promise<void> {
  await callAll(({ clear }) => clear());
  await deleteStorageValue(AsyncStorageKeys.KnownToServices);
}
