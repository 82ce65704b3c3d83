import type { PlausibleService } from '@framework/engagement/extensions/PlausibleService';
import { isAccessible } from '@framework/engagement/render/blockHelpers';
import { getHorizontalInsets } from '@framework/engagement/render/insets';
import { useConditionalAction, usePressedOpacity } from '@framework/engagement/render/useConditionalAction';
import { Pressable } from '@platform/controls/pressable';
import type { CachedImageProps, PictureSource } from '@platform/media/cachedImage.types';
import { memo } from 'react';
import { type ImageStyle, type Role, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CachedImage } from './CachedImage';
import { fillFrame, PictureFrame } from './PictureFrame';
import { type Sizing, usePictureSize } from './pictureSize';
import { useZoom } from './useZoom';

export type ImageRecord = Sizing & {
  source?: PictureSource;
  imageStyle?: StyleProp<ImageStyle>;
  resizeMode?: CachedImageProps['resizeMode'];
  containerStyle?: StyleProp<ViewStyle>;
  /** The styles of the cards and blocks around the picture, whose insets make it narrower. */
  outerContainerStyle?: StyleProp<ViewStyle>;
  cardContainerStyle?: StyleProp<ViewStyle>;
  fromComponentRow?: boolean;
  /** The address that a press opens. Without one, a press enlarges the picture. */
  link?: string;
  tag?: string;
  cid?: string;
  activeOpacity?: number;
  accessibilityLabel?: string;
  accessibilityRole?: Role;
  altText?: string;
  plausibleService?: PlausibleService;
};

/** A picture of the feed. */
export const ImageBlock = memo(function ImageBlock(record: ImageRecord) {
  const { accessibilityLabel, accessibilityRole, altText, cid, containerStyle, link, source, tag } = record;
  const label = accessibilityLabel || altText;
  const press = useConditionalAction(record.plausibleService);
  const opacity = usePressedOpacity(record.activeOpacity);
  const { zoom, zoomView } = useZoom(typeof source === 'object' ? source.uri : undefined);
  const { frame, ratio } = usePictureSize(
    record,
    getHorizontalInsets(
      StyleSheet.flatten(containerStyle),
      StyleSheet.flatten(record.outerContainerStyle),
      record.parentWidth ? undefined : StyleSheet.flatten(record.cardContainerStyle),
    ),
  );
  if (!source) return <View />;
  const style = [styles.picture, record.imageStyle, frame && fillFrame(ratio)];
  // In a row, a picture without a width of its own shrinks to leave room for the blocks beside it.
  const isYielding = record.fromComponentRow && frame && !record.fixedWidth;
  return (
    <>
      {zoomView}
      <Pressable
        // Without a link, a press only enlarges the picture, which is of no use to a screen reader if it has no name.
        accessible={Boolean(label || link)}
        activeOpacity={opacity}
        onPress={link ? () => press({ link, tag, componentId: cid }) : zoom}
        style={[styles.block, isYielding && styles.yielding, containerStyle]}
      >
        <PictureFrame style={frame}>
          <CachedImage
            accessibilityLabel={label}
            accessible={isAccessible(accessibilityLabel, accessibilityRole, altText)}
            resizeMode={record.resizeMode}
            role={accessibilityRole}
            source={source}
            style={style}
          />
        </PictureFrame>
      </Pressable>
    </>
  );
});

const styles = StyleSheet.create({
  block: { maxWidth: '100%' },
  picture: { height: 200 },
  yielding: { flexShrink: 1 },
});
