import { authorizeCustomer } from '@services/testing/authorizeCustomer';
import { connectApp } from '@services/testing/connectApp';
import { runHook } from '@tests/harness/runHook';
import { fetchVoskCustomer } from '@/backend/loyalty/customer/customer';
import * as customerAccount from '@/commerce/customer-account/customerAccount';
import { ACCESS_GROUP } from '@/core/enums/loyalty';
import { fetchAccount } from '@/customer/account/fetchAccount';
import { hasMarketingConsent } from '@/records/shop/CustomerAccount';
import { injectStore } from '@/shell/launch/injectStore';
import { useDefinedPagedQuery } from '@/state/query/definePagedQuery';
import { getNodes, infiniteDataToData } from '@/state/query/infiniteDataToData';
import { store } from '@/state/store';
import { useIDRefresh } from './useIDRefresh';

const services = connectApp();

test('pull-to-refresh on the exclusive access list shows a new offer and changes made in the web shop', async () => {
  injectStore();
  await authorizeCustomer(services, 'june@corla.test');
  await fetchAccount();
  await fetchVoskCustomer();
  const { exclusiveAccessQuery } = await import('@/backend/loyalty/queries/accessOffers');
  const home = runHook(() => ({
    ...useIDRefresh('exclusiveaccess', 'loyalty'),
    list: useDefinedPagedQuery(exclusiveAccessQuery({ group: ACCESS_GROUP.Live })),
  }));
  const getTitles = ({ list }: ReturnType<typeof home.getCurrent>) =>
    infiniteDataToData(list.data, getNodes)?.map(({ offer }) => offer && 'title' in offer && offer.title);
  await home.until(getTitles);
  await services.setValue('extraOfferCount', 1);
  await customerAccount.customerEmailMarketingSubscribe();
  await home.getCurrent().refresh();
  expect(hasMarketingConsent(store.getState().account.customer?.emailAddress)).toBe(true);
  await home.until((current) => getTitles(current)?.includes('Offer 1'));
  home.close();
});
