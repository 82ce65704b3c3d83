import { setVoskCustomerId } from '@/backend/client/secureItems';
import type { VoskCustomer } from '@/backend/records/records.generated';
import { during } from '@/core/session/session';
import { setAnalyticsUserProperties } from '@/state/session/analytics/userProperties';
import {
  getStyleQuizAnswersFromVoskCustomer,
  quizAnswersToAttributes,
} from '@/state/session/attributes/styleQuiz';
import { updateTarvikUserAttributes } from '@/state/session/attributes/userAttributes';
import { setBluedotMetadata } from '@/state/session/geofencing/geofencing';
import { setKlaviyoProfile, setKlaviyoPushToken } from '@/state/session/marketing/marketing';
import { setDatadogUser } from '@/state/session/monitoring/monitoring';
import { voskCustomerToAttributes } from './voskCustomerToAttributes';

/** Tells the services outside who the loyalty customer is. */
export async function initVoskCustomer(customer: VoskCustomer): Promise<void> {
  setBluedotMetadata(customer);
  setDatadogUser(customer);
  setKlaviyoProfile(customer);
  await during(setAnalyticsUserProperties(customer));
  await setVoskCustomerId(customer.id);
  await during(setKlaviyoPushToken());
  const attributes = await during(voskCustomerToAttributes(customer));
  const answers = getStyleQuizAnswersFromVoskCustomer(customer);
  updateTarvikUserAttributes({ ...attributes, ...(answers && quizAnswersToAttributes(answers)) });
}
