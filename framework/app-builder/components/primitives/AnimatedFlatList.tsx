import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { makeRenderItem } from '@framework/app-builder/repeaters/makeRenderItem';
import { withPlainCorners } from '@framework/guards/viewProps';
import type { ReactNode } from 'react';
import { Animated, type FlatListProps } from 'react-native';
import { getRowKeys } from '../lists/rowKeys';

type Props = Partial<FlatListProps<unknown>> & { children?: ReactNode; data?: readonly unknown[] };

/** A list that draws its children once for each item of its data. */
function BaseAnimatedFlatList({
  children,
  columnWrapperStyle,
  data = [],
  numColumns = 1,
  style,
  ...more
}: Props) {
  const keys = getRowKeys(data);
  return (
    <Animated.FlatList
      // The toolkit refuses this style on a list without columns.
      columnWrapperStyle={numColumns > 1 ? columnWrapperStyle : undefined}
      data={data}
      keyboardShouldPersistTaps="handled"
      keyExtractor={(_, index) => keys[index] ?? ''}
      numColumns={numColumns}
      renderItem={makeRenderItem(children)}
      style={withPlainCorners(style)}
      {...more}
    />
  );
}

export const AnimatedFlatList = bindComponent(BaseAnimatedFlatList, {
  array: { data: { guard: Array.isArray } },
  number: ['numColumns'],
});
