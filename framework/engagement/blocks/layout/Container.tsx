import { type CommonBlockProps, defineBlock } from '@framework/engagement/blocks/defineBlock';
import { blocks, imageField, resizeMode, textBoxStyle } from '@framework/engagement/blocks/fields';
import { BackgroundImage } from '@framework/engagement/blocks/image/SizedImage';
import { allBlocksExcept } from '@framework/engagement/blocks/registry';
import { getHorizontalMargins } from '@framework/engagement/render/insets';
import { getNestedProps, MAX_PARENT_WIDTH, toFlexAlignment } from '@framework/engagement/render/placement';
import { renderBlockList } from '@framework/engagement/render/renderBlock';
import { fieldsOf, type ReadFields, readBoolean, readNumber, readText } from '@framework/guards/readers';
import { memo, type PropsWithChildren } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

/** The fields of a block that is a box with child blocks. */
export const boxFields = {
  backgroundImage: fieldsOf({ source: imageField, imageStyle: textBoxStyle, resizeMode }),
  useBackground: readBoolean,
  /** Applies only to boxes with a fixed height. */
  verticalAlignment: readText,
  /** The part of the parent's width that stays free. */
  spaceBetween: readNumber,
  /** "grow" centers the box. */
  carouselType: readText,
};

type BoxRecord = ReadFields<typeof boxFields> & Pick<CommonBlockProps, 'containerStyle' | 'parentWidth'>;

/** A vertical stack of blocks with an optional background image. */
export function Box({ children, ...props }: PropsWithChildren<BoxRecord>) {
  const { backgroundImage, useBackground, verticalAlignment } = props;
  const justifyContent = toFlexAlignment(verticalAlignment) ?? props.containerStyle?.justifyContent;
  const containerStyle = { ...MAX_PARENT_WIDTH, ...props.containerStyle, justifyContent };
  const content = <View style={styles.content}>{children}</View>;
  if (useBackground && backgroundImage?.source?.uri) {
    const { imageStyle, resizeMode, source } = backgroundImage;
    return (
      <BackgroundImage resizeMode={resizeMode} source={source} style={[containerStyle, imageStyle]}>
        {content}
      </BackgroundImage>
    );
  }
  return <View style={[containerStyle, getWidth(props)]}>{content}</View>;
}

function getWidth(record: BoxRecord): ViewStyle | undefined {
  const { carouselType, containerStyle, parentWidth, spaceBetween = 0 } = record;
  if (parentWidth === undefined) return undefined;
  return {
    alignSelf: carouselType === 'grow' ? 'center' : 'flex-start',
    maxWidth: '100%',
    width: parentWidth - spaceBetween - getHorizontalMargins(containerStyle),
  };
}

const styles = StyleSheet.create({ content: { maxWidth: '100%' } });

/** All blocks but containers, columns, and the shopper's dashboard. */
export const containerBlocks = allBlocksExcept('Container', 'FlexView', 'DashboardOrv');

/** Blocks one below the other, with an optional background image. */
export const Container = defineBlock(
  { ...boxFields, items: blocks },
  memo(function Container({ items, ...props }) {
    if (!items?.length) return null;
    return <Box {...props}>{renderBlockList(containerBlocks, items, () => getNestedProps(props))}</Box>;
  }),
  { canFillPage: true },
);
