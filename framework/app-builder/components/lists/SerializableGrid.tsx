import { getChildrenWithSlot } from '@framework/app-builder/dql/binding/slots';
import { makeRenderItem } from '@framework/app-builder/repeaters/makeRenderItem';
import { useIterableContext } from '@framework/app-builder/zones/shared/iterableContext';
import { Grid } from '@framework/ui-kit/Grid/Grid';
import { type FeaturedItemProps, getItemWidths } from './itemWidths';
import type { ListProps } from './ListProps';

type Props = ListProps &
  FeaturedItemProps & {
    autoFit?: boolean;
    /** Defaults to 2. */
    columns?: number;
    initialNumToRender?: number;
    /** Whether the grid scrolls by itself instead of with the page. */
    scrollEnabled?: boolean;
    windowSize?: number;
  };

/** Shows items in columns, between the children in the slots "header" and "footer". */
export function SerializableGrid({
  children,
  columns = 0,
  columnWidthTable,
  data,
  featuredItemsKey,
  featureItemsWidth,
  initialNumToRender,
  scrollEnabled = false,
  style,
  windowSize,
  ...rest
}: Props) {
  const items = useIterableContext(data);
  const widths = getItemWidths(items, { columnWidthTable, featuredItemsKey, featureItemsWidth });
  return (
    <Grid
      columns={columns > 0 ? columns : undefined}
      columnWidthTable={widths}
      data={items}
      gridContainerStyle={style}
      ListFooterComponent={getChildrenWithSlot(children, 'footer')}
      ListHeaderComponent={getChildrenWithSlot(children, 'header')}
      listViewProps={{
        scrollEnabled: scrollEnabled === true,
        ...(initialNumToRender && { initialNumToRender }),
        ...(windowSize && { windowSize }),
      }}
      renderItem={makeRenderItem(getChildrenWithSlot(children))}
      {...rest}
    />
  );
}
