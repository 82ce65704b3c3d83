import { isExpression } from '@framework/app-builder/dql/resolve/isExpression';
import { firstOf, ignored, readNumber, readText, recordOf } from '@framework/guards/readers';
import type { ComponentProps } from 'react';
import { SerializableGrid } from '../components/lists/SerializableGrid';
import { SerializableList } from '../components/lists/SerializableList';
import { SerializableVirtualList } from '../components/lists/SerializableVirtualList';
import { bindComponent } from '../dql/binding/bindComponent';
import { SerializableCarousel } from './SerializableCarousel';

type Props = ComponentProps<typeof SerializableCarousel> &
  ComponentProps<typeof SerializableGrid> &
  ComponentProps<typeof SerializableVirtualList> & {
    /** The layout of the items: "carousel", "grid" or "list", or else a list that renders only the visible items. */
    type?: string;
    /** Not used, but some pages still set it. */
    insertEveryValues?: readonly unknown[];
  };

/** Renders its children for every item of its data, or else of the list that the surrounding zone provides. */
function BaseSerializableRepeater({ type, ...list }: Props) {
  switch (type) {
    case 'carousel':
      return <SerializableCarousel {...list} />;
    case 'grid':
      return <SerializableGrid {...list} />;
    case 'list':
      return <SerializableList {...list} />;
    default:
      return <SerializableVirtualList {...list} />;
  }
}

export const SerializableRepeater = bindComponent(BaseSerializableRepeater, {
  data: 'list',
  insertEveryValues: 'list',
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
  itemsAreEqual: ignored,
  itemUpdated: ignored,
  nextArrowOnBlur: ignored,
  prevArrowOnBlur: ignored,
});
