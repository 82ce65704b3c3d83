import type { PlausibleService } from '@framework/engagement/extensions/PlausibleService';
import { isAccessible } from '@framework/engagement/render/blockHelpers';
import { toNumber } from '@framework/engagement/render/insets';
import { Pressable } from '@platform/controls/pressable';
import {
  type ColorValue,
  type Role,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { type ItemTextRecords, type ItemTextStyles, ItemTexts } from './ItemTexts';
import { SizedImage } from './SizedImage';
import { useItemPress } from './useItemPress';

export type PictureItem = ItemTextRecords & {
  source?: { uri?: string };
  link?: string;
  /** Width to height. */
  ratio?: number | string;
  showText?: boolean;
  accessibilityLabel?: string;
  accessibilityRole?: Role;
  altText?: string;
};

export type PictureItemOptions = {
  textAlign?: TextStyle['textAlign'];
  textPadding?: StyleProp<ViewStyle>;
  itemRadius?: number;
  itemImageRadius?: number;
  imagePadding?: number;
  backgroundColor?: ColorValue;
};

type Props = {
  item: PictureItem;
  options: PictureItemOptions;
  look: ItemTextStyles;
  cid?: string;
  plausibleService?: PlausibleService;
  style?: ViewStyle;
};

/** The share of the window's height that a picture without a ratio takes. */
const SHARE_OF_HEIGHT = 0.36;

/** A picture of a grid or a carousel, with its texts. */
export function GridItem({ item, look, options, style, ...owner }: Props) {
  const { accessibilityLabel, accessibilityRole, altText, showText, source } = item;
  const { backgroundColor, imagePadding, itemImageRadius, itemRadius, textAlign, textPadding } = options;
  const label = accessibilityLabel || altText;
  const { follow, isPartOfLink, opens, zoomView } = useItemPress(item, owner);
  const { height: windowHeight } = useWindowDimensions();
  const ratio = toNumber(item.ratio);
  const size = ratio ? { aspectRatio: ratio } : { height: windowHeight * SHARE_OF_HEIGHT };
  return (
    <>
      {zoomView}
      <Pressable
        accessible={!isPartOfLink && Boolean(label || showText || opens)}
        activeOpacity={0.8}
        onPress={follow}
        style={[styles.item, { backgroundColor, borderRadius: itemRadius }, style]}
      >
        <View style={[size, { padding: imagePadding }]}>
          {source && (
            <SizedImage
              accessibilityLabel={label}
              accessible={isAccessible(accessibilityLabel, accessibilityRole, altText)}
              role={accessibilityRole}
              source={source}
              style={[styles.picture, { borderRadius: itemImageRadius }]}
            />
          )}
        </View>
        {showText && (
          <View style={textPadding}>
            <ItemTexts item={item} look={look} textAlign={textAlign} />
          </View>
        )}
      </Pressable>
    </>
  );
}

const styles = StyleSheet.create({
  item: { overflow: 'hidden' },
  picture: { flex: 1 },
});
