import { catalogue, type Product } from '@services/seed/catalogue';
import { connectApp } from '@services/testing/connectApp';
import { signInToApp } from '@services/testing/signInToApp';
import { runHook } from '@tests/harness/runHook';
import { syncCustomerAccountAuthState } from '@/customer/account/syncCustomerAccountAuthState';
import { injectStore } from '@/shell/launch/injectStore';
import { store } from '@/state/store';

const services = connectApp();

const forMembers = ({ tags }: Product) => tags.includes('ll-archive-access');
const [color = '', other = ''] = catalogue.flatMap((product) => {
  const isOther = (one: Product) => one.style === product.style && !forMembers(one);
  const sibling = forMembers(product) && catalogue.find(isOther);
  return sibling ? [product.handle, sibling.handle] : [];
});

test('a color for members is shown to members only, even in another color’s tile', async () => {
  injectStore(store);
  const { fetchProduct } = await import('@/commerce/storefront/shop');
  const { useSelectedColor } = await import('./useSelectedColor');
  const given = await fetchProduct(other);
  const shown = new Set<string>();
  const tile = runHook(() => {
    const { product, selectColor } = useSelectedColor(given);
    shown.add(product.slug);
    return { product, select: () => selectColor({ image: '', product: color, swatch: '' }) };
  });
  await (await tile.until(Boolean)).select();
  await signInToApp(services, 'june@corla.test');
  await syncCustomerAccountAuthState(store.dispatch);
  expect([...shown]).toEqual([other]);

  await tile.getCurrent().select();
  await tile.until(({ product }) => product.slug === color);
  tile.close();
});
