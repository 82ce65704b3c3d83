import { CachedImage } from '@framework/engagement/blocks/image/CachedImage';
import { isAccessible } from '@framework/engagement/render/blockHelpers';
import { toNumber } from '@framework/engagement/render/insets';
import type { PictureSource } from '@platform/media/cachedImage.types';
import { type Role, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

export type IconRecord = {
  source?: PictureSource;
  containerStyle?: StyleProp<ViewStyle>;
  iconWidth?: number | string;
  /** Width to height. */
  ratio?: number | string;
  /** Between the picture and the texts beside it. */
  iconSpacing?: number | string;
  accessibilityLabel?: string;
  accessibilityRole?: Role;
};

type Props = {
  icon: IconRecord;
  /** On which side of the texts it stands. */
  side?: 'left' | 'right';
};

/** A small picture that belongs to the texts beside it, and is pressed with them. */
export function IconPicture({ icon, side = 'left' }: Props) {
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
            accessible={isAccessible(accessibilityLabel, accessibilityRole)}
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
