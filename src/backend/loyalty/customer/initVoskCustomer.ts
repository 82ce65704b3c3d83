import { setVoskCustomerId } from '@/backend/client/secureItems';
import { during } from '@/core/session/session';
import type { VoskCustomer } from '@/records/loyalty/records.generated';
import { setAnalyticsUserProperties } from '@/reports/analytics/userProperties';
import { getStyleQuizAnswersFromVoskCustomer, quizAnswersToAttributes } from '@/reports/attributes/styleQuiz';
import { updateTarvikUserAttributes } from '@/reports/attributes/userAttributes';
import { setBluedotMetadata } from '@/reports/geofencing/geofencing';
import { setKlaviyoProfile, setKlaviyoPushToken } from '@/reports/marketing/marketing';
import { setDatadogUser } from '@/reports/monitoring/monitoring';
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
