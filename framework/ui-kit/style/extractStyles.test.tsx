import type { StyleProp, ViewStyle } from 'react-native';
import { extractContainerStyles, extractHostStyles } from './extractStyles';

test.each<[StyleProp<ViewStyle>, object, object]>([
  [undefined, {}, {}],
  [
    { margin: 8, padding: 4, height: 100, backgroundColor: 'red' },
    { margin: 8, height: 100 },
    { padding: 4, backgroundColor: 'red', height: '100%' },
  ],
  [[{ width: 10 }, [{ width: 20, borderWidth: 1 }]], { width: 20 }, { borderWidth: 1, width: '100%' }],
  [{ minHeight: 40, flexDirection: 'row' }, {}, { minHeight: 40, flexDirection: 'row' }],
  [{ flex: 1, alignSelf: 'center', paddingTop: 2 }, { flex: 1, alignSelf: 'center' }, { paddingTop: 2 }],
])('%j is split between a view and the view inside it', (style, host, inner) => {
  expect(extractHostStyles(style)).toEqual([host, inner]);
});

test('a container receives the styles that arrange its children', () => {
  expect(extractContainerStyles({ flex: 1, flexWrap: 'wrap', padding: 4 })).toEqual([
    { flexWrap: 'wrap' },
    { flex: 1, padding: 4 },
  ]);
});
