import {
  getBottomTabVisibility,
  releaseBottomTabs,
  setBottomTabVisibility,
  takeBottomTabs,
} from './bottomTabVisibility';

test('the screen below a new one no longer moves the tab bar, and the bar appears again after both', () => {
  takeBottomTabs('list', true);
  takeBottomTabs('product', false);
  setBottomTabVisibility('list', true);
  releaseBottomTabs('list');
  expect(getBottomTabVisibility()).toBe(false);
  releaseBottomTabs('product');
  expect(getBottomTabVisibility()).toBe(true);
});
