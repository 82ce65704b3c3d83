/*
 * Runs in sequence: the three calls that aren't awaited go first, then analytics, the stored id,
 * the push token and the feed's attributes. A step that rejects stops the ones after it, and the
 * rejection reaches the caller, whose query function then gives no answer.
 */
import { setVoskCustomerId } from '@/backend/client/secureItems';
import type { VoskCustomer } from '@/backend/records/records.generated';
import { updateTarvikUserAttributes } from '@/screens/discover/feed-config/userAttributes';
import { setAnalyticsUserProperties } from './analytics/userProperties';
import { getStyleQuizAnswersFromVoskCustomer, quizAnswersToAttributes } from './attributes/styleQuiz';
import { voskCustomerToAttributes } from './attributes/voskCustomerToAttributes';
import { setBluedotMetadata } from './geofencing';
import { setKlaviyoProfile, setKlaviyoPushToken } from './marketing';
import { setDatadogUser } from './monitoring';
import { watchSignOut } from './watchSignOut';

/** Tells the services outside who the loyalty customer is. */
export async function initVoskCustomer(customer: VoskCustomer): Promise<void> {
  // Taken before any await, so that it stands for the customer of this call.
  const assertSignedIn = watchSignOut();
  setBluedotMetadata(customer);
  setDatadogUser(customer);
  setKlaviyoProfile(customer);
  await setAnalyticsUserProperties(customer);
  assertSignedIn();
  await setVoskCustomerId(customer.id);
  await setKlaviyoPushToken();
  const attributes = await voskCustomerToAttributes(customer);
  assertSignedIn();
  const answers = getStyleQuizAnswersFromVoskCustomer(customer);
  // Without quiz answers the inner spread adds nothing, and the attributes go out as they are.
  updateTarvikUserAttributes({ ...attributes, ...(answers && quizAnswersToAttributes(answers)) });
}
