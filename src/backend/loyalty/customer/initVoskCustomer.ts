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
  /** What the service hears from now on is this customer's. */
  introduce: (customer: VoskCustomer) => unknown;
  /** What it hears from now on is nobody's. */
  forget: () => unknown;
};

/** Every service that is told who the customer is: each is told that they have gone, too. */
const services: readonly OutsideService[] = [
  { introduce: setBluedotMetadata, forget: clearBluedotMetadata },
  { introduce: setDatadogUser, forget: clearDatadogUser },
  { introduce: setKlaviyoProfile, forget: clearKlaviyoProfile },
  { introduce: (customer) => setAnalyticsUserProperties(customer), forget: clearAnalyticsUser },
  { introduce: updateCustomerAttributes, forget: forgetReader },
];

/** One service that fails keeps no other from hearing it. */
const tellAll = (tell: (service: OutsideService) => unknown) =>
  Promise.all(services.map(async (service) => tell(service)));

/** Tells the device and the services outside who the loyalty customer is. */
export async function initVoskCustomer(customer: VoskCustomer): Promise<void> {
  // The services remember the customer for longer than the device keeps a session.
  const noted = setStorageValue(AsyncStorageKeys.KnownToServices, true);
  const told = tellAll(({ introduce }) => introduce(customer));
  await Promise.all([noted, told, setVoskCustomerId(customer.id), setKlaviyoPushToken()]);
}

export async function forgetVoskCustomer(): Promise<void> {
  await tellAll(({ forget }) => forget());
  await deleteStorageValue(AsyncStorageKeys.KnownToServices);
}
