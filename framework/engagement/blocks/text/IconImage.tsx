import { imageField, role } from '@framework/engagement/blocks/fields';
import { CachedImage } from '@framework/engagement/blocks/image/CachedImage';
import { toNumber } from '@framework/engagement/render/insets';
import { fieldsOf, type Read, readNumber, readText } from '@framework/guards/readers';
import { readBoxStyle } from '@framework/guards/viewProps';
import { StyleSheet, View } from 'react-native';

/** The fields of a small image beside text. */
export const icon = fieldsOf({
  source: imageField,
  containerStyle: readBoxStyle,
  iconWidth: readNumber,
  /** Width divided by height. */
  ratio: readNumber,
  /** Between the image and the text beside it. */
  iconSpacing: readNumber,
  accessibilityLabel: readText,
  accessibilityRole: role,
});

type Props = {
  icon: Read<typeof icon>;
  /** The side of the text on which the image is rendered. */
  side?: 'left' | 'right';
};

/** A small image that belongs to the text beside it, and is pressed with it. */
export function IconImage({ icon, side = 'left' }: Props) {
  const { accessibilityLabel, accessibilityRole, ratio, source } = icon;
  const width = toNumber(icon.iconWidth);
  const spacing = toNumber(icon.iconSpacing);
  return (
    <View
      style={[styles.cell, { width }, side === 'left' ? { marginRight: spacing } : { marginLeft: spacing }]}
    >
      {source && (
        <View style={icon.containerStyle}>
          <CachedImage
            accessibilityLabel={accessibilityLabel}
            accessible={false}
            role={accessibilityRole}
            source={source}
            style={{ height: ratio ? width / toNumber(ratio) : 0, width }}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ cell: { alignItems: 'center', justifyContent: 'flex-start' } });
