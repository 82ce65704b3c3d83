import { createVisibilityRegistry } from './visibilityRegistry';

test('the latest screen controls the tab bar, and once it is removed, the previous one', () => {
  const visibilities: boolean[] = [];
  const registry = createVisibilityRegistry();
  registry.subscribe(() => visibilities.push(registry.getCurrentVisibility()));
  registry.registerScrollController('product', false);
  registry.registerScrollController('list', true);
  registry.registerScrollController('product', false);
  registry.registerScrollController('search', true);
  expect(registry.getCurrentVisibility()).toBe(true);

  // "product" registered before "list", and its second registration doesn't change that.
  registry.setControllerVisibility('list', false);
  registry.setControllerVisibility('search', true);
  registry.unregisterScrollController('search');
  expect(registry.getCurrentVisibility()).toBe(false);

  registry.setControllerVisibility('unknown', true);
  registry.unregisterScrollController('product');
  expect(registry.getCurrentVisibility()).toBe(false);
  registry.unregisterScrollController('list');
  expect(registry.getCurrentVisibility()).toBe(true);
  expect(visibilities).toEqual([false, true, false, true, false, true, false, true]);
});
