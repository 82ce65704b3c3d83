import { Columns } from '@framework/engagement/blocks/layout/Columns';
import type { PlausibleService } from '@framework/engagement/extensions/PlausibleService';
import { isAccessible } from '@framework/engagement/render/blockHelpers';
import { getHorizontalInsets, toNumber } from '@framework/engagement/render/insets';
import { listRecords } from '@framework/engagement/service/listRecords';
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

/** Pictures with their texts, in columns. */
export const ImageGrid = memo(function ImageGrid(props: Props) {
  const { accessibilityLabel, accessibilityRole, cid, containerStyle, items, options = {} } = props;
  const { width: windowWidth } = useWindowDimensions();
  const insets = getHorizontalInsets(
    StyleSheet.flatten(containerStyle),
    StyleSheet.flatten(props.cardContainerStyle),
  );
  return (
    <View style={containerStyle}>
      <View
        accessible={isAccessible(accessibilityLabel, accessibilityRole)}
        aria-label={accessibilityLabel}
        role={accessibilityRole}
      >
        <Columns
          items={listRecords(items)}
          renderCell={(item) => (
            <GridItem
              cid={cid}
              item={item}
              look={props}
              options={options}
              plausibleService={props.plausibleService}
              style={{ marginBottom: toNumber(options.spaceBetweenVertical) }}
            />
          )}
          columnGap={toNumber(options.spaceBetweenHorizontal)}
          columns={Math.floor(toNumber(options.numColumns)) || 2}
          width={windowWidth - insets}
        />
      </View>
    </View>
  );
});
