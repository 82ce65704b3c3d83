import type { ViewStyle } from 'react-native';
import { extractHostStyles, extractSandwichedStyles } from './hostStyles';

test.each<[ViewStyle | undefined, ViewStyle, ViewStyle]>([
  [undefined, {}, {}],
  [
    { display: 'none', height: 10, marginTop: 4, minHeight: 5, padding: 2 },
    { height: 10, marginTop: 4 },
    { display: 'none', height: '100%', minHeight: 5, padding: 2 },
  ],
])('the style %j is split between a host and the view inside it', (style, host, inside) => {
  expect(extractHostStyles(style)).toEqual([host, inside]);
});

test('styles that lay out the children are set on the innermost view', () => {
  const style: ViewStyle = { backgroundColor: 'red', flex: 1, justifyContent: 'center', margin: 4 };
  expect(extractSandwichedStyles(style)).toEqual([
    { flex: 1, margin: 4 },
    { backgroundColor: 'red' },
    { justifyContent: 'center' },
  ]);
});
