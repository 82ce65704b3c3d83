import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { makeRenderItem } from '@framework/app-builder/repeaters/makeRenderItem';
import { resolveBorderRadius } from '@framework/guards/viewProps';
import { NestedList } from '@platform/controls/nestedList';
import type { ReactNode } from 'react';
import type { FlatListProps } from 'react-native';
import { getRowKeys } from '../lists/rowKeys';

type Props = Partial<FlatListProps<unknown>> & { children?: ReactNode; data?: readonly unknown[] };

/** Renders its children once for each item of its data. Not animated: published pages use this name. */
function BaseAnimatedFlatList({
  children,
  columnWrapperStyle,
  data = [],
  horizontal,
  numColumns = 1,
  style,
  ...rest
}: Props) {
  const keys = getRowKeys(data);
  // React Native does not allow columns in a horizontal list.
  const columns = horizontal ? 1 : numColumns;
  return (
    <NestedList
      // React Native does not allow this style on a list without columns.
      columnWrapperStyle={columns > 1 ? columnWrapperStyle : undefined}
      data={data}
      horizontal={horizontal}
      // React Native's list can't change its number of columns, so the key remounts it.
      key={columns}
      keyExtractor={(_, index) => keys[index] ?? ''}
      numColumns={columns}
      renderItem={makeRenderItem(children)}
      style={resolveBorderRadius(style)}
      {...rest}
    />
  );
}

export const AnimatedFlatList = bindComponent(BaseAnimatedFlatList, { data: 'list', numColumns: 'number' });
