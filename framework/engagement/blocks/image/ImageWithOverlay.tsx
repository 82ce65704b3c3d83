import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { link, videoField } from '@framework/engagement/blocks/fields';
import { getHorizontalInsets } from '@framework/engagement/render/insets';
import { fieldsOf, type Read, readNumber, readText } from '@framework/guards/readers';
import { Pressable } from '@platform/controls/pressable';
import { useInertUnless } from '@platform/controls/useInertUnless';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { ImageBlock } from './ImageBlock';
import { fillFrame, ImageFrame } from './ImageFrame';
import { getImageStyle, shrinkInRow, useImageSize } from './imageSize';
import { BackgroundImage } from './SizedImage';
import { overlay, TextOverlay } from './TextOverlay';
import { useItemPress } from './useItemPress';

const gradient = fieldsOf({ ...ImageBlock.read.fields, position: readText });

/** The props that trigger a re-render. All others get new objects whenever a post is refetched. */
const STYLE_PROPS = [
  'containerStyle',
  'imageStyle',
  'parentWidth',
  'ratio',
  'resizeMode',
  'source',
  'useRatio',
] as const;

/** An image with a gradient and other blocks on top. */
export const ImageWithOverlay = defineBlock(
  {
    ...ImageBlock.read.fields,
    borderRadius: readNumber,
    textOverlay: overlay,
    /** A strip along an edge that makes text legible. */
    gradient,
    link,
    /** Played on press if there is no link. */
    video: videoField,
  },
  memo(
    function ImageWithOverlay(record) {
      const { accessibilityLabel, altText, bgPadding, containerStyle, gradient } = record;
      const { borderRadius, openModal, source, textOverlay } = record;
      const { frame, ratio } = useImageSize(
        record,
        getHorizontalInsets(
          containerStyle,
          { paddingLeft: bgPadding?.paddingLeft, paddingRight: bgPadding?.paddingRight },
          record.outerContainerStyle,
        ),
      );
      const target = record.link || record.video;
      const { follow, isPartOfLink, hasTarget, role, zoomView } = useItemPress(
        { ...record, link: target },
        record,
      );
      if (!source) return <View />;

      const { height, ...rest } = getImageStyle(record);
      const label = accessibilityLabel || altText;
      const hasOverlay = textOverlay?.enabled && (textOverlay.items ?? []).length > 0;
      const press = () => {
        if (openModal && typeof target === 'object' && target.source?.src) openModal(target);
        else follow();
      };
      return (
        <>
          {zoomView}
          <Pressable
            accessible={!isPartOfLink && Boolean(label || hasOverlay || hasTarget)}
            activeOpacity={record.activeOpacity || 1}
            onPress={press}
            role={role}
            style={[styles.block, shrinkInRow(record)]}
          >
            <View style={containerStyle}>
              <ImageFrame style={frame}>
                <BackgroundImage
                  accessibilityLabel={label}
                  accessible={false}
                  resizeMode={record.resizeMode}
                  source={source}
                  style={[
                    { borderRadius, minHeight: ratio ? undefined : height },
                    rest,
                    frame && fillFrame(),
                    styles.image,
                  ]}
                >
                  {ratio && <View style={[styles.spacer, { aspectRatio: ratio }]} />}
                  {gradient?.enabled && gradient.source?.uri && <Gradient {...gradient} />}
                  {hasOverlay && (
                    <TextOverlay
                      cardContainerStyle={record.cardContainerStyle}
                      containerStyle={containerStyle}
                      isReel={record.isReel}
                      overlay={textOverlay}
                      parentWidth={record.parentWidth}
                    />
                  )}
                </BackgroundImage>
              </ImageFrame>
            </View>
          </Pressable>
        </>
      );
    },
    (before, after) => STYLE_PROPS.every((name) => before[name] === after[name]),
  ),
);

/** A gradient that makes text on the image legible. Ignores presses, and is hidden from screen readers. */
function Gradient({ position, ...image }: Read<typeof gradient>) {
  const inertProps = useInertUnless(false);
  return (
    <View
      {...inertProps}
      pointerEvents="none"
      style={[styles.strip, position === 'top' ? styles.atTop : styles.atBottom]}
    >
      <ImageBlock {...image} />
    </View>
  );
}

const styles = StyleSheet.create({
  atBottom: { bottom: 0 },
  atTop: { top: 0 },
  block: { maxWidth: '100%' },
  image: { flexDirection: 'row' },
  strip: { left: 0, position: 'absolute', right: 0 },
  // An empty view behind the text, which sets the image's height unless the text needs more.
  spacer: { alignSelf: 'flex-start', marginRight: '-100%', width: '100%' },
});
