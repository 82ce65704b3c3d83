import { catalog, type Product } from '@services/seed/catalog';
import { authorizeCustomer } from '@services/testing/authorizeCustomer';
import { connectApp } from '@services/testing/connectApp';
import { runHook } from '@tests/harness/runHook';
import { syncCustomerAccountAuthState } from '@/customer/account/syncCustomerAccountAuthState';
import { injectStore } from '@/shell/launch/injectStore';

const services = connectApp();

const isForMembers = ({ tags }: Product) => tags.includes('ll-archive-access');
const [membersHandle = '', publicHandle = ''] = catalog.flatMap((product) => {
  const isOther = (candidate: Product) => candidate.style === product.style && !isForMembers(candidate);
  const sibling = isForMembers(product) && catalog.find(isOther);
  return sibling ? [product.handle, sibling.handle] : [];
});

test('a color for members is shown to members only, even in another color’s tile', async () => {
  injectStore();
  const { fetchProduct } = await import('@/commerce/storefront/shop');
  const { useSelectedColor } = await import('./useSelectedColor');
  const originalProduct = await fetchProduct(publicHandle);
  const visibleSlugs = new Set<string>();
  const tile = runHook(() => {
    const { product, selectColor } = useSelectedColor(originalProduct);
    visibleSlugs.add(product.slug);
    return { product, select: () => selectColor({ image: '', product: membersHandle, swatch: '' }) };
  });
  await (await tile.until(Boolean)).select();
  await authorizeCustomer(services, 'june@corla.test');
  await syncCustomerAccountAuthState();
  expect([...visibleSlugs]).toEqual([publicHandle]);

  await tile.getCurrent().select();
  await tile.until(({ product }) => product.slug === membersHandle);
  tile.close();
});
