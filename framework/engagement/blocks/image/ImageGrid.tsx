import { isAccessible } from '@framework/engagement/render/blockHelpers';
import { getHorizontalInsets, toNumber } from '@framework/engagement/render/insets';
import { listRecords } from '@framework/engagement/service/listRecords';
import type { PlausibleService } from '@framework/engagement/services/PlausibleService';
import { memo } from 'react';
import {
  type Role,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { GridItem, type PictureItem, type PictureItemOptions } from './GridItem';
import type { ItemTextStyles } from './ItemTexts';

type Props = ItemTextStyles & {
  items?: readonly PictureItem[];
  options?: PictureItemOptions & {
    numColumns?: number | string;
    spaceBetweenHorizontal?: number | string;
    spaceBetweenVertical?: number | string;
  };
  containerStyle?: StyleProp<ViewStyle>;
  cardContainerStyle?: StyleProp<ViewStyle>;
  cid?: string;
  plausibleService?: PlausibleService;
  accessibilityLabel?: string;
  accessibilityRole?: Role;
};

/** How wide an item is, in whole points: the last of a row takes what rounding leaves. */
export function getItemWidth(gridWidth: number, columns: number, space: number, place: number): number {
  const rowWidth = Math.round(gridWidth - space * (columns - 1));
  const width = Math.round(rowWidth / columns);
  return (place + 1) % columns === 0 ? rowWidth - width * (columns - 1) : width;
}

/** Pictures with their texts, in columns. */
export const ImageGrid = memo(function ImageGrid(props: Props) {
  const { accessibilityLabel, accessibilityRole, cid, containerStyle, items, options = {} } = props;
  const { width: windowWidth } = useWindowDimensions();
  const insets = getHorizontalInsets(
    StyleSheet.flatten(containerStyle),
    StyleSheet.flatten(props.cardContainerStyle),
  );
  const space = toNumber(options.spaceBetweenHorizontal);
  const columns = toNumber(options.numColumns) || 2;
  return (
    <View style={containerStyle}>
      <View
        accessible={isAccessible(accessibilityLabel, accessibilityRole)}
        aria-label={accessibilityLabel}
        role={accessibilityRole}
        style={[styles.grid, { columnGap: space }]}
      >
        {listRecords(items).map((item, place) => (
          <GridItem
            cid={cid}
            item={item}
            // biome-ignore lint/suspicious/noArrayIndexKey: pictures have no names, and never change places.
            key={place}
            look={props}
            options={options}
            plausibleService={props.plausibleService}
            style={{
              marginBottom: toNumber(options.spaceBetweenVertical),
              width: getItemWidth(windowWidth - insets, columns, space, place),
            }}
          />
        ))}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({ grid: { flexDirection: 'row', flexWrap: 'wrap' } });
