import { setUserId, setUserProperties } from '@platform/vendors/analytics';
import { getLocale } from '@/core/locale/getLocale';
import { logSentryBreadcrumb } from '@/core/logging/breadcrumbs';
import { duringSession } from '@/core/session/session';
import type { SpecialFeature, VoskCustomer } from '@/records/loyalty/records.generated';

type CustomerExtra = { specialFeatures?: readonly SpecialFeature[] | null };

/** Returns the names of a customer's features. The service drops a value of more than 36 characters. */
const listFeatures = (features: readonly SpecialFeature[]): string | null =>
  features.map(({ feature }) => feature).join() || null;

/** Sends the shopper, their region and country to the analytics service. Rejects if that fails. */
export async function setAnalyticsUserProperties(
  customer?: Pick<VoskCustomer, 'id' | 'tier'>,
  { specialFeatures }: CustomerExtra = {},
): Promise<void> {
  const { currencyCountry, region } = await duringSession(getLocale());
  if (customer) await duringSession(setUserId(customer.id));
  const tier = customer?.tier?.handle;
  const properties = {
    currency_country: currencyCountry,
    region,
    ...(specialFeatures && { specialFeatures: listFeatures(specialFeatures) }),
    ...(tier && { tier }),
  };
  await setUserProperties(properties);
  logSentryBreadcrumb('Analytics user properties set.', { data: properties });
}

/** Removes the customer from the analytics service. Region and country stay. */
export async function clearAnalyticsUser(): Promise<void> {
  await Promise.all([setUserId(null), setUserProperties({ specialFeatures: null, tier: null })]);
}
