import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { imageField, resizeMode } from '@framework/engagement/blocks/fields';
import { getHorizontalInsets } from '@framework/engagement/render/insets';
import { useConditionalAction, usePressedOpacity } from '@framework/engagement/render/useConditionalAction';
import { number, text } from '@framework/guards/readers';
import { boxStyle, imageStyle } from '@framework/guards/viewProps';
import { Pressable } from '@platform/controls/pressable';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { CachedImage } from './CachedImage';
import { fillFrame, ImageFrame } from './ImageFrame';
import { getImageStyle, leaveRoom, sizingFields, useImageSize } from './imageSize';
import { useZoom } from './useZoom';

/** An image of the feed. */
export const ImageBlock = defineBlock(
  {
    ...sizingFields,
    source: imageField,
    imageStyle,
    resizeMode,
    containerStyle: boxStyle,
    /** The style of the block around the image, whose insets make it narrower. */
    outerContainerStyle: boxStyle,
    /** The URL that a press opens. Without one, a press enlarges the image. */
    link: text,
    tag: text,
    activeOpacity: number,
    altText: text,
  },
  memo(function ImageBlock(record) {
    const { accessibilityLabel, accessibilityRole, altText, cid, containerStyle, link, source, tag } = record;
    const label = accessibilityLabel || altText;
    const press = useConditionalAction(record.plausibleService);
    const opacity = usePressedOpacity(record.activeOpacity);
    const { zoom, zoomView } = useZoom(source?.uri);
    const { frame, ratio } = useImageSize(
      record,
      getHorizontalInsets(
        StyleSheet.flatten(containerStyle),
        StyleSheet.flatten(record.outerContainerStyle),
        record.parentWidth ? undefined : StyleSheet.flatten(record.cardContainerStyle),
      ),
    );
    if (!source) return <View />;
    const style = [getImageStyle(record), frame && fillFrame(ratio)];
    return (
      <>
        {zoomView}
        <Pressable
          accessibilityRole={(link && 'link') || (label && 'imagebutton') || undefined}
          // Without a link, a press only enlarges the image, which is of no use to a screen reader if it has no name.
          accessible={Boolean(label || link)}
          activeOpacity={opacity}
          onPress={link ? () => press({ link, tag, componentId: cid }) : zoom}
          // The post's own role is that of the image.
          role={link ? undefined : accessibilityRole}
          style={[styles.block, leaveRoom(record), containerStyle]}
        >
          <ImageFrame style={frame}>
            <CachedImage
              accessibilityLabel={label}
              // Part of the name of what is pressed, and no stop of its own.
              accessible={false}
              resizeMode={record.resizeMode}
              source={source}
              style={style}
            />
          </ImageFrame>
        </Pressable>
      </>
    );
  }),
);

const styles = StyleSheet.create({ block: { maxWidth: '100%' } });
