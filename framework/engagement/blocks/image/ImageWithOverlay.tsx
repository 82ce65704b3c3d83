import { isAccessible } from '@framework/engagement/render/blockHelpers';
import type { VideoLink } from '@framework/engagement/render/contexts';
import { getHorizontalInsets } from '@framework/engagement/render/insets';
import { useConditionalAction, usePressedOpacity } from '@framework/engagement/render/useConditionalAction';
import { listRecords } from '@framework/engagement/service/listRecords';
import { memo } from 'react';
import { StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { ImageBlock, type ImageRecord } from './ImageBlock';
import { PictureGround } from './PictureGround';
import { usePictureSize } from './pictureSize';
import { type OverlayRecord, TextOverlay } from './TextOverlay';
import { useZoom } from './useZoom';

type Props = Omit<ImageRecord, 'link' | 'source'> & {
  source?: { uri?: string };
  borderRadius?: number;
  /** What the post around it leaves free at its edges. */
  bgPadding?: ViewStyle;
  textOverlay?: OverlayRecord;
  /** A strip along an edge that makes texts legible. */
  gradient?: ImageRecord & { enabled?: boolean; position?: string; source?: { uri?: string } };
  link?: string | VideoLink;
  /** Played by a press where there is no link. */
  video?: VideoLink;
  /** Given by a carousel that plays films itself. */
  openModal?: (video: VideoLink) => void;
  isReel?: boolean;
  feedType?: string;
};

const LOOKS = ['containerStyle', 'imageStyle', 'ratio', 'resizeMode', 'source', 'useRatio'] as const;

/** A post that comes anew brings new ones of these, so that nothing else needs to be compared. */
const looksTheSame = (before: Props, after: Props) => LOOKS.every((name) => before[name] === after[name]);

/** A picture with a gradient and other blocks on it. */
export const ImageWithOverlay = memo(function ImageWithOverlay(record: Props) {
  const { accessibilityLabel, accessibilityRole, altText, bgPadding, containerStyle, gradient } = record;
  const { borderRadius, openModal, source, textOverlay } = record;
  const press = useConditionalAction(record.plausibleService);
  const opacity = usePressedOpacity(record.activeOpacity);
  const { zoom, zoomView } = useZoom(source?.uri);
  const size = usePictureSize(
    record,
    getHorizontalInsets(
      StyleSheet.flatten(containerStyle),
      { paddingLeft: bgPadding?.paddingLeft, paddingRight: bgPadding?.paddingRight },
      StyleSheet.flatten(record.outerContainerStyle),
    ),
  );
  if (!source) return <View />;

  const follow = () => {
    const target = record.link || record.video;
    if (openModal && typeof target === 'object' && target.source?.src) return openModal(target);
    press({ feedType: record.feedType, link: target, tag: record.tag, componentId: record.cid });
    if (!target) zoom();
  };
  return (
    <>
      {zoomView}
      <TouchableOpacity activeOpacity={opacity} onPress={follow}>
        <View style={containerStyle}>
          <PictureGround
            accessibilityLabel={accessibilityLabel || altText}
            accessible={isAccessible(accessibilityLabel, accessibilityRole, altText)}
            resizeMode={record.resizeMode}
            role={accessibilityRole}
            source={source}
            style={[styles.picture, { borderRadius }, StyleSheet.flatten(record.imageStyle), size]}
          >
            {gradient?.enabled && gradient.source?.uri && (
              <View style={[styles.strip, gradient.position === 'top' ? styles.atTop : styles.atBottom]}>
                <ImageBlock {...gradient} parentWidth={size.width} />
              </View>
            )}
            {textOverlay?.enabled && listRecords(textOverlay.items).length > 0 && (
              <TextOverlay
                cardContainerStyle={record.cardContainerStyle}
                containerStyle={containerStyle}
                isReel={record.isReel}
                overlay={textOverlay}
                parentWidth={record.parentWidth}
              />
            )}
          </PictureGround>
        </View>
      </TouchableOpacity>
    </>
  );
}, looksTheSame);

const styles = StyleSheet.create({
  atBottom: { bottom: 0 },
  atTop: { top: 0 },
  picture: { height: 200 },
  strip: { left: 0, position: 'absolute', right: 0 },
});
