import type { ViewStyle } from 'react-native';
import { extractHostStyles, extractSandwichedStyles } from './hostStyles';

test.each<[ViewStyle | undefined, ViewStyle, ViewStyle]>([
  [undefined, {}, {}],
  [
    { display: 'none', height: 10, marginTop: 4, minHeight: 5, padding: 2 },
    { height: 10, marginTop: 4 },
    { display: 'none', height: '100%', minHeight: 5, padding: 2 },
  ],
])('%j is shared between a host and what lies in it', (style, host, inside) => {
  expect(extractHostStyles(style)).toEqual([host, inside]);
});

test('what places the children goes to the innermost view', () => {
  const style: ViewStyle = { backgroundColor: 'red', flex: 1, justifyContent: 'center', margin: 4 };
  expect(extractSandwichedStyles(style)).toEqual([
    { flex: 1, margin: 4 },
    { backgroundColor: 'red' },
    { justifyContent: 'center' },
  ]);
});
