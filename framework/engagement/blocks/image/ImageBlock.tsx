import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { picture, resizeMode } from '@framework/engagement/blocks/fields';
import { getHorizontalInsets } from '@framework/engagement/render/insets';
import { useConditionalAction, usePressedOpacity } from '@framework/engagement/render/useConditionalAction';
import { number, text } from '@framework/guards/readers';
import { boxStyle, imageStyle } from '@framework/guards/viewProps';
import { Pressable } from '@platform/controls/pressable';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { CachedImage } from './CachedImage';
import { fillFrame, PictureFrame } from './PictureFrame';
import { getPictureStyle, leaveRoom, sizingFields, usePictureSize } from './pictureSize';
import { useZoom } from './useZoom';

/** A picture of the feed. */
export const ImageBlock = defineBlock(
  {
    ...sizingFields,
    source: picture,
    imageStyle,
    resizeMode,
    containerStyle: boxStyle,
    /** The style of the block around the picture, whose insets make it narrower. */
    outerContainerStyle: boxStyle,
    /** The address that a press opens. Without one, a press enlarges the picture. */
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
    const { frame, ratio } = usePictureSize(
      record,
      getHorizontalInsets(
        StyleSheet.flatten(containerStyle),
        StyleSheet.flatten(record.outerContainerStyle),
        record.parentWidth ? undefined : StyleSheet.flatten(record.cardContainerStyle),
      ),
    );
    if (!source) return <View />;
    const style = [getPictureStyle(record), frame && fillFrame(ratio)];
    return (
      <>
        {zoomView}
        <Pressable
          accessibilityRole={(link && 'link') || (label && 'imagebutton') || undefined}
          // Without a link, a press only enlarges the picture, which is of no use to a screen reader if it has no name.
          accessible={Boolean(label || link)}
          activeOpacity={opacity}
          onPress={link ? () => press({ link, tag, componentId: cid }) : zoom}
          // The post's own role is that of the picture.
          role={link ? undefined : accessibilityRole}
          style={[styles.block, leaveRoom(record), containerStyle]}
        >
          <PictureFrame style={frame}>
            <CachedImage
              accessibilityLabel={label}
              // Part of the name of what is pressed, and no stop of its own.
              accessible={false}
              resizeMode={record.resizeMode}
              source={source}
              style={style}
            />
          </PictureFrame>
        </Pressable>
      </>
    );
  }),
);

const styles = StyleSheet.create({ block: { maxWidth: '100%' } });
