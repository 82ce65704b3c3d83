import { PictureGround } from '@framework/engagement/blocks/image/PictureGround';
import { allBlocksBut } from '@framework/engagement/blocks/registry';
import type { EngagementBlock } from '@framework/engagement/records';
import { drawBlocks } from '@framework/engagement/render/drawBlock';
import { toPlace } from '@framework/engagement/render/placement';
import type { CachedImageProps } from '@platform/cachedImage.types';
import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { getNestedProps, type LayoutRecord } from './nestedProps';

type Props = LayoutRecord & {
  items?: readonly EngagementBlock[];
  backgroundImage?: {
    source?: { uri?: string };
    imageStyle?: StyleProp<ViewStyle>;
    resizeMode?: CachedImageProps['resizeMode'];
  };
  useBackground?: boolean;
  /** Counts where the container has a height of its own. */
  verticalAlignment?: string;
  parentWidth?: number;
  /** Part of the parent's width that stays free. */
  spaceBetween?: number;
  carouselType?: string;
};

export const containerBlocks = allBlocksBut('Container', 'FlexView', 'DashboardOrv');

/** Blocks one below the other, on a picture where it is wanted. */
export const Container = memo(function Container(props: Props) {
  const { backgroundImage, containerStyle, items, useBackground, verticalAlignment } = props;
  if (!items?.length) return null;
  const content = (
    <View
      style={containerStyle?.height ? [styles.aligned, { justifyContent: toPlace(verticalAlignment) }] : null}
    >
      <View style={styles.items}>{drawBlocks(containerBlocks, items, () => getNestedProps(props))}</View>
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
});

function getWidth({ carouselType, parentWidth, spaceBetween = 0 }: Props): ViewStyle | undefined {
  if (typeof parentWidth !== 'number' || typeof spaceBetween !== 'number') return undefined;
  return { alignSelf: carouselType === 'grow' ? 'center' : 'flex-start', width: parentWidth - spaceBetween };
}

const styles = StyleSheet.create({ aligned: { flex: 1 }, items: { width: '100%' } });
