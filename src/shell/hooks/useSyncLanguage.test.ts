import { catalog } from '@services/seed/catalog';
import { getTitle } from '@services/seed/descriptions';
import { authorizeCustomer } from '@services/testing/authorizeCustomer';
import { connectApp } from '@services/testing/connectApp';
import { runHook } from '@tests/harness/runHook';
import { waitFor } from '@tests/harness/waitFor';
import { fetchVoskCustomer, voskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { momentQuery } from '@/backend/loyalty/queries/moments';
import { fetchAndSyncLocale } from '@/core/locale/getLocale';
import { queryClient } from '@/core/query/queryClient';
import { refetchStaleData } from '@/core/query/resume';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { setStorageValues } from '@/core/storage/storage';
import { syncCustomerAccountAuthState } from '@/customer/account/syncCustomerAccountAuthState';
import { addToCart } from '@/customer/cart/cart';
import { useQRData } from '@/screens/id/code/memberCode';
import { injectStore } from '@/shell/launch/injectStore';
import { store } from '@/state/store';
import { useSyncLanguage } from './useSyncLanguage';

// The navigation needs React Native.
jest.mock('@/navigation/modals/showModal', () => ({ dismissAllModals: () => undefined }));

const services = connectApp();

const setLanguage = (language: string) => Object.assign(navigator, { languages: [language] });

test('products and the bag are refetched when the phone changes its language', async () => {
  setLanguage('ja-JP');
  await setStorageValues({ [AsyncStorageKeys.Region]: 'JP', [AsyncStorageKeys.CurrencyCountry]: 'JP' });
  injectStore();
  await fetchAndSyncLocale();
  const { productQuery } = await import('@/commerce/products/queries/productQuery');
  const [seedProduct] = catalog.filter(({ isSoldOut, tags }) => !isSoldOut && tags.includes('web-exclusive'));
  if (!seedProduct) throw new Error('The shop has no such product.');
  const fetchProduct = () => productQuery(seedProduct.handle).fetch();
  const app = runHook(useSyncLanguage);
  const product = await fetchProduct();
  await addToCart(product?.variants?.find(({ available }) => available)?.id ?? '');
  const getTitles = () => store.getState().cart.data.value?.items.map((item) => item.product?.title);
  expect([product?.title, getTitles()]).toEqual([getTitle(seedProduct, 'ja'), [getTitle(seedProduct, 'ja')]]);

  setLanguage('en-JP');
  refetchStaleData();
  await waitFor(() => expect(getTitles()).toEqual([getTitle(seedProduct, 'en')]));
  expect((await fetchProduct())?.title).toBe(getTitle(seedProduct, 'en'));
  app.close();
});

test('the member code stays available after a language change without a connection', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const app = runHook(useSyncLanguage);
  await authorizeCustomer(services, 'june@corla.test');
  await syncCustomerAccountAuthState();
  await Promise.all([fetchVoskCustomer(), momentQuery('102').fetch()]);
  await services.intercept({ service: 'vosk', dropsRequest: true });
  setLanguage('ja-JP');
  refetchStaleData();
  await waitFor(() => expect(momentQuery('102').read()).toBeUndefined());
  const code = runHook(useQRData);
  await code.until(({ encryptedBaseQRData }) => encryptedBaseQRData);
  await services.reset();
  refetchStaleData();
  await code.until(() => queryClient.getQueryState(voskCustomerQuery().queryKey)?.dataUpdatedAt);
  code.close();
  app.close();
});
