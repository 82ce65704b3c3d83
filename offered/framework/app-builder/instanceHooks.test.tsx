import { renderDomainHook } from '@framework/app-builder/integrations/testing/renderDomainHook';
import { useInstance } from '@framework/app-builder/store/pageStore';
import { useCategoryData } from './instanceHooks';

test('without an id, useCategoryData finds the first category', async () => {
  const { runAndWait: run } = await renderDomainHook('product', { shop: {} }, () => ({
    category: useCategoryData({}),
    shop: useInstance('product'),
  }));
  const { category } = await run(({ shop }) => shop?.addCategory('shoes'));
  expect(category?.categoryId).toBe('shoes');
});
