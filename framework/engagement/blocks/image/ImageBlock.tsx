import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { imageField, resizeMode } from '@framework/engagement/blocks/fields';
import { TextBlock } from '@framework/engagement/blocks/text/TextBlock';
import { getHorizontalInsets } from '@framework/engagement/render/insets';
import { useConditionalAction } from '@framework/engagement/render/presses';
import { fieldsOf, readNumber, readText } from '@framework/guards/readers';
import { readBoxStyle, readImageStyle } from '@framework/guards/viewProps';
import { Pressable } from '@platform/controls/pressable';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { fillFrame, ImageFrame } from './ImageFrame';
import { getImageStyle, shrinkInRow, sizingFields, useImageSize } from './imageSize';
import { StoredImage } from './SizedImage';
import { useZoom } from './useItemPress';

/** An image of the feed. */
export const ImageBlock = defineBlock(
  {
    ...sizingFields,
    source: imageField,
    imageStyle: readImageStyle,
    resizeMode,
    containerStyle: readBoxStyle,
    /** The style of the enclosing block, whose insets reduce the image's width. */
    outerContainerStyle: readBoxStyle,
    /** The URL that a press opens. Without one, a press enlarges the image. */
    link: readText,
    tag: readText,
    activeOpacity: readNumber,
    altText: readText,
  },
  memo(function ImageBlock(record) {
    const { accessibilityLabel, accessibilityRole, altText, cid, containerStyle } = record;
    const { link, reportsClicks, source, tag } = record;
    const label = accessibilityLabel || altText;
    const press = useConditionalAction();
    const { zoom, zoomView } = useZoom(source?.uri);
    const { frame, ratio } = useImageSize(
      record,
      getHorizontalInsets(
        containerStyle,
        record.outerContainerStyle,
        record.parentWidth ? undefined : record.cardContainerStyle,
      ),
    );
    if (!source) return <View />;
    const style = [getImageStyle(record), frame && fillFrame(ratio)];
    return (
      <>
        {zoomView}
        <Pressable
          accessibilityRole={(link && 'link') || (label && 'imagebutton') || undefined}
          // Without a link, a press only enlarges the image, which is useless to screen readers if it has no label.
          accessible={Boolean(label || link)}
          activeOpacity={record.activeOpacity || 1}
          onPress={link ? () => press({ link, tag, componentId: cid, reportsClicks }) : zoom}
          // The role set in the post applies to the image.
          role={link ? undefined : accessibilityRole}
          style={[styles.block, shrinkInRow(record), containerStyle]}
        >
          <ImageFrame style={frame}>
            <StoredImage
              accessibilityLabel={label}
              // Read as part of the pressable's label, not focusable itself.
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

/** An image with a text below it. */
export const ImageWithTextBlock = defineBlock(
  { contents: fieldsOf({ Image: ImageBlock.read, Text: TextBlock.read }) },
  memo(function ImageWithTextBlock({
    accessibilityLabel,
    accessibilityRole,
    cardContainerStyle,
    containerStyle,
    contents,
    parentWidth,
  }) {
    return (
      <View style={containerStyle}>
        <ImageBlock
          accessibilityLabel={accessibilityLabel}
          accessibilityRole={accessibilityRole}
          parentWidth={parentWidth}
          {...contents?.Image}
          cardContainerStyle={cardContainerStyle}
          outerContainerStyle={containerStyle}
        />
        <TextBlock {...contents?.Text} />
      </View>
    );
  }),
);
