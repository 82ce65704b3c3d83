import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { makeRenderItem } from '@framework/app-builder/repeaters/makeRenderItem';
import type { ReactNode } from 'react';
import { Animated, type FlatListProps } from 'react-native';
import { getRowKeys } from '../lists/rowKeys';

type Props = Partial<FlatListProps<unknown>> & { children?: ReactNode; data?: readonly unknown[] };

/** What lies in it is drawn for each of its data. */
function BaseAnimatedFlatList({ children, data = [], ...more }: Props) {
  const keys = getRowKeys(data);
  return (
    <Animated.FlatList
      data={data}
      keyboardShouldPersistTaps="handled"
      keyExtractor={(_, index) => keys[index] ?? ''}
      renderItem={makeRenderItem(children)}
      {...more}
    />
  );
}

export const AnimatedFlatList = bindComponent(BaseAnimatedFlatList, {});
