import { PictureGround } from '@framework/engagement/blocks/image/PictureGround';
import { getHorizontalMargins } from '@framework/engagement/render/insets';
import { toPlace } from '@framework/engagement/render/placement';
import type { CachedImageProps } from '@platform/media/cachedImage.types';
import type { PropsWithChildren } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

export type BoxRecord = {
  readonly containerStyle?: ViewStyle;
  readonly backgroundImage?: {
    source?: { uri?: string };
    imageStyle?: StyleProp<ViewStyle>;
    resizeMode?: CachedImageProps['resizeMode'];
  };
  readonly useBackground?: boolean;
  /** Used only where the box has a height of its own. */
  readonly verticalAlignment?: string;
  readonly parentWidth?: number;
  /** Part of the parent's width that stays free. */
  readonly spaceBetween?: number;
  readonly carouselType?: string;
};

/** The box around blocks that stand one below the other, with a background picture where it is wanted. */
export function Box({ children, ...props }: PropsWithChildren<BoxRecord>) {
  const { backgroundImage, containerStyle, useBackground, verticalAlignment } = props;
  const content = (
    <View
      style={[
        styles.content,
        containerStyle?.height ? [styles.aligned, { justifyContent: toPlace(verticalAlignment) }] : null,
      ]}
    >
      <View style={styles.items}>{children}</View>
    </View>
  );
  if (useBackground && backgroundImage?.source?.uri) {
    const { imageStyle, resizeMode, source } = backgroundImage;
    return (
      <PictureGround resizeMode={resizeMode} source={source} style={[containerStyle, imageStyle]}>
        {content}
      </PictureGround>
    );
  }
  return <View style={[containerStyle, getWidth(props)]}>{content}</View>;
}

function getWidth(record: BoxRecord): ViewStyle | undefined {
  const { carouselType, containerStyle, parentWidth, spaceBetween = 0 } = record;
  if (typeof parentWidth !== 'number' || typeof spaceBetween !== 'number') return undefined;
  return {
    alignSelf: carouselType === 'grow' ? 'center' : 'flex-start',
    maxWidth: '100%',
    width: parentWidth - spaceBetween - getHorizontalMargins(containerStyle),
  };
}

const styles = StyleSheet.create({
  aligned: { flex: 1 },
  content: { maxWidth: '100%' },
  items: { width: '100%' },
});
