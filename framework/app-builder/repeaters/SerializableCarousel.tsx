import { MultiCarousel } from '@framework/ui-kit/MultiCarousel/MultiCarousel';
import type { ComponentProps } from 'react';
import type { ListProps } from '../components/lists/ListProps';
import { getRowKeys } from '../components/lists/rowKeys';
import { useIterableContext } from '../zones/shared/iterableContext';
import { makeRenderItem } from './makeRenderItem';

type Props = ListProps & Omit<ComponentProps<typeof MultiCarousel>, keyof ListProps | 'renderItem'>;

/** Lays out the items of a repeater horizontally, on pages that the shopper swipes. */
export function SerializableCarousel({ children, data, itemsPerPage, ...rest }: Props) {
  const items = useIterableContext(data);
  const keys = getRowKeys(items);
  return (
    <MultiCarousel
      data={items}
      itemsPerPage={typeof itemsPerPage === 'number' ? itemsPerPage : undefined}
      keyExtractor={(_, index) => keys[index] ?? ''}
      renderItem={makeRenderItem(children)}
      {...rest}
    />
  );
}
