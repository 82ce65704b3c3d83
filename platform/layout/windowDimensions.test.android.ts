import { renderHook } from '@testing-library/react-native';
import { Dimensions } from 'react-native';

test('the window includes the space behind the navigation bar, which React Native leaves out', () => {
  Dimensions.set({ window: { ...Dimensions.get('window'), height: 796, width: 390 } });
  const { useWindowDimensions }: typeof import('./windowDimensions') = require('./windowDimensions');
  expect(renderHook(useWindowDimensions).result.current).toEqual({ height: 844, width: 390 });
});
