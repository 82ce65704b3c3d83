import { setVoskCustomerId } from '@/backend/client/secureItems';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { deleteStorageValue, setStorageValue } from '@/core/storage/storage';
import type { VoskCustomer } from '@/records/loyalty/records.generated';
import { clearAnalyticsUser, setAnalyticsUserProperties } from '@/reports/analytics/userProperties';
import { clearBluedotMetadata, setBluedotMetadata } from '@/reports/geofencing/geofencing';
import { clearKlaviyoProfile, setKlaviyoProfile, setKlaviyoPushToken } from '@/reports/marketing/marketing';
import { clearDatadogUser, setDatadogUser } from '@/reports/monitoring/monitoring';
import { forgetReader } from './forgetReader';
import { updateCustomerAttributes } from './updateCustomerAttributes';

type OutsideService = {
  /** Tells the service who the customer is. */
  introduce: (customer: VoskCustomer) => unknown;
  /** Makes the service forget the customer, at sign-out. */
  forget: () => unknown;
};

/** The outside services that are told who the customer is. */
const services: readonly OutsideService[] = [
  { introduce: setBluedotMetadata, forget: clearBluedotMetadata },
  { introduce: setDatadogUser, forget: clearDatadogUser },
  { introduce: setKlaviyoProfile, forget: clearKlaviyoProfile },
  { introduce: (customer) => setAnalyticsUserProperties(customer), forget: clearAnalyticsUser },
  { introduce: updateCustomerAttributes, forget: forgetReader },
];

/** Calls each service, even if another one fails. */
const tellAll = (tell: (service: OutsideService) => unknown) =>
  Promise.all(services.map(async (service) => tell(service)));

/** Tells the device and the outside services who the member is. */
export async function initVoskCustomer(customer: VoskCustomer): Promise<void> {
  // Stored on the device, since the services remember the customer even after the session is gone.
  const noted = setStorageValue(AsyncStorageKeys.KnownToServices, true);
  const told = tellAll(({ introduce }) => introduce(customer));
  await Promise.all([noted, told, setVoskCustomerId(customer.id), setKlaviyoPushToken()]);
}

export async function forgetVoskCustomer(): Promise<void> {
  await tellAll(({ forget }) => forget());
  await deleteStorageValue(AsyncStorageKeys.KnownToServices);
}
