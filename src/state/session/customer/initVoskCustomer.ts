/*
 * Hands one loyalty customer to geofencing, monitoring, marketing and analytics, stores their id,
 * and last gives the feed the attributes drawn from their record and quiz answers. The sign-out
 * check is created before the first await and asked again between the slow steps, so a run whose
 * customer has left ends in a rejection.
 */
import { setVoskCustomerId } from '@/backend/client/secureItems';
import type { VoskCustomer } from '@/backend/records/records.generated';
import { updateTarvikUserAttributes } from '@/screens/discover/feed-config/userAttributes';
import { setAnalyticsUserProperties } from '@/state/session/analytics/userProperties';
import {
  getStyleQuizAnswersFromVoskCustomer,
  quizAnswersToAttributes,
} from '@/state/session/attributes/styleQuiz';
import { voskCustomerToAttributes } from '@/state/session/attributes/voskCustomerToAttributes';
import { setBluedotMetadata } from '@/state/session/geofencing/geofencing';
import { setKlaviyoProfile, setKlaviyoPushToken } from '@/state/session/marketing/marketing';
import { setDatadogUser } from '@/state/session/monitoring/monitoring';
import { watchSignOut } from '@/state/session/signOut/signOuts';

/** Tells the services outside who the loyalty customer is. */
export async function initVoskCustomer(customer: VoskCustomer): Promise<void> {
  const assertSignedIn = watchSignOut();
  setBluedotMetadata(customer);
  setDatadogUser(customer);
  setKlaviyoProfile(customer);
  await setAnalyticsUserProperties(customer);
  // Throws SessionOver if they signed out during the analytics call; otherwise their id could be
  // stored again after sign-out had removed it.
  assertSignedIn();
  await setVoskCustomerId(customer.id);
  await setKlaviyoPushToken();
  const attributes = await voskCustomerToAttributes(customer);
  assertSignedIn();
  const answers = getStyleQuizAnswersFromVoskCustomer(customer);
  // Quiz answers are spread last, so they win over an attribute of the same name.
  updateTarvikUserAttributes({ ...attributes, ...(answers && quizAnswersToAttributes(answers)) });
}
