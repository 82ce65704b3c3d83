import { analytics } from '@tests/phone/analytics';
import { visits } from '@tests/phone/geofencing';
import { marketing } from '@tests/phone/marketing';
import { monitoring } from '@tests/phone/monitoring';
import { forgetCustomer, introduceCustomer } from '@/backend/loyalty/customer/outsideServices';
import { getTarvikUserAttributes } from '@/reports/attributes/userAttributes';
import { setMonitoringEnabled } from '@/reports/monitoring';

// Silenced, since the monitoring package logs everything that it does.
for (const level of ['debug', 'info', 'warn'] as const) jest.spyOn(console, level).mockImplementation();

const june = {
  id: 'june-id',
  birthdate: null,
  canSubmitMergeRequest: null,
  clothingLines: null,
  email: 'june@corla.test',
  firstName: 'June',
  interests: null,
  lastName: 'Hale',
  loyaltyProgramEnrolledAt: null,
  mergeRequests: null,
  preferenceQuizzCompletedAt: null,
  preferredApparelSize: null,
  preferredBrands: null,
  preferredCategories: null,
  preferredPantsSize: null,
  preferredShoesSize: null,
  tier: { handle: 'june-tier' },
  totalLoyaltyPoints: 1250,
  totalPendingPoints: null,
  vendors: null,
};

const findServicesWithJune = () =>
  Object.entries({ analytics, attributes: getTarvikUserAttributes(), marketing, monitoring, visits }).flatMap(
    ([name, data]) => (/june/i.test(JSON.stringify(data)) ? [name] : []),
  );

test('removes the customer from all services on sign-out', async () => {
  await setMonitoringEnabled(true);
  await introduceCustomer(june);
  expect(findServicesWithJune()).toEqual(['analytics', 'attributes', 'marketing', 'monitoring', 'visits']);
  expect(analytics.properties).toMatchObject({ tier: 'june-tier' });
  await forgetCustomer();
  expect(findServicesWithJune()).toEqual([]);
});
