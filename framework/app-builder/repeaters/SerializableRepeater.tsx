import {
  fieldsOf,
  firstOf,
  ignored,
  readBoolean,
  readNumber,
  readText,
  recordOf,
} from '@framework/guards/readers';
import { MultiCarousel } from '@framework/ui-kit/MultiCarousel/MultiCarousel';
import type { ComponentProps } from 'react';
import type { ListProps } from '../components/lists/ListProps';
import { PageList } from '../components/lists/PageList';
import { getRowKeys } from '../components/lists/rowKeys';
import { SerializableGrid } from '../components/lists/SerializableGrid';
import { SerializableVirtualList } from '../components/lists/SerializableVirtualList';
import { bindComponent } from '../dql/binding/bindComponent';
import { isExpression } from '../dql/resolve/isToken';
import { useIterableContext } from '../zones/shared/ZoneContent';
import { makeRenderItem } from './makeRenderItem';

type CarouselProps = ListProps & Omit<ComponentProps<typeof MultiCarousel>, keyof ListProps | 'renderItem'>;

/** Lays out the items horizontally, on pages that the shopper swipes. */
function SerializableCarousel({ children, data, ...rest }: CarouselProps) {
  const items = useIterableContext(data);
  const keys = getRowKeys(items);
  return (
    <MultiCarousel
      data={items}
      keyExtractor={(_, index) => keys[index] ?? ''}
      renderItem={makeRenderItem(children)}
      {...rest}
    />
  );
}

type Props = CarouselProps &
  ComponentProps<typeof SerializableGrid> &
  ComponentProps<typeof SerializableVirtualList> & {
    /** The layout of the items: "carousel", "grid" or "list", or else a list that renders only the visible items. */
    type?: string;
  };

/** Renders its children for every item of its data, or else of the list that the surrounding zone provides. */
function BaseSerializableRepeater({ type, ...list }: Props) {
  switch (type) {
    case 'carousel':
      return <SerializableCarousel {...list} />;
    case 'grid':
      return <SerializableGrid {...list} />;
    case 'list':
      return <PageList {...list} columns={1} />;
    default:
      return <SerializableVirtualList {...list} />;
  }
}

export const SerializableRepeater = bindComponent(BaseSerializableRepeater, {
  data: 'list',
  autoFit: 'boolean',
  autoplay: 'boolean',
  centerMode: 'boolean',
  hidePageIndicator: 'boolean',
  showArrow: 'boolean',
  autoplayTimeoutDuration: 'number',
  columns: 'number',
  featureItemsWidth: 'number',
  firstPage: 'number',
  itemsPerPage: 'number',
  itemWidth: 'number',
  numColumns: 'number',
  peekSize: 'number',
  type: 'text',
  carouselController: ignored,
  columnWidthTable: recordOf((_, width) => readNumber(width)),
  featuredItemsKey: firstOf(readText, (value) => (isExpression(value) ? value : undefined)),
  listViewProps: fieldsOf({
    initialNumToRender: readNumber,
    scrollEnabled: readBoolean,
    windowSize: readNumber,
  }),
  // Only the app's own carousels have these props.
  nextLabel: ignored,
  noSnap: ignored,
  prevLabel: ignored,
});
