import { useProductInstance } from '@framework/app-builder/integrations/product/productHooks';
import { renderDomainHook } from '@framework/app-builder/integrations/testing/renderDomainHook';
import { useCategoryData } from './instanceHooks';

test('without an id, useCategoryData finds the first category', async () => {
  const { runAndWait: run } = await renderDomainHook('product', { shop: {} }, () => ({
    category: useCategoryData({}),
    shop: useProductInstance(),
  }));
  const { category } = await run(({ shop }) => shop?.addCategory('shoes'));
  expect(category?.categoryId).toBe('shoes');
});
