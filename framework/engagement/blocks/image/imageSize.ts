import type { CommonBlockProps } from '@framework/engagement/blocks/defineBlock';
import { useCarouselContext } from '@framework/engagement/render/contexts';
import { getInnerHeight, toNumber, toPoints } from '@framework/engagement/render/insets';
import {
  isAsWideAsContent,
  isInRow,
  SHRINK_FIRST,
  toFlexAlignment,
} from '@framework/engagement/render/placement';
import { type ReadFields, readBoolean, readNumber, readText } from '@framework/guards/readers';
import { useEffect, useEffectEvent } from 'react';
import {
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  type ViewStyle,
} from 'react-native';

export const sizingFields = {
  /** Sizes the image by `ratio`, width divided by height. */
  useRatio: readBoolean,
  ratio: readNumber,
  fixedWidth: readNumber,
  fixedAlignment: readText,
};

type Sizing = ReadFields<typeof sizingFields> &
  Pick<
    CommonBlockProps,
    'cardContainerStyle' | 'containerStyle' | 'fixedRatio' | 'fromComponentRow' | 'index' | 'parentWidth'
  >;

type Styled = { readonly imageStyle?: StyleProp<ImageStyle> };

/** Returns whether an image's width is fixed in points or follows from its height, independent of its container. */
export function hasOwnWidth({ fixedWidth, imageStyle, useRatio }: Sizing & Styled): boolean {
  if (useRatio) return Boolean(fixedWidth);
  const { aspectRatio, height, width = aspectRatio && height } = StyleSheet.flatten(imageStyle) ?? {};
  return typeof width === 'number';
}

/** In a row, an image without a fixed width shrinks to leave space for its siblings. */
export const shrinkInRow = (sizing: Sizing & Styled) =>
  isInRow(sizing) && !hasOwnWidth(sizing) && SHRINK_FIRST;

type Boxes = Styled & { readonly cardContainerStyle?: ViewStyle; readonly containerStyle?: ViewStyle };

/** Returns the style of an image. A percentage height refers to the nearest box with a fixed height. */
export function getImageStyle({ cardContainerStyle, containerStyle, imageStyle }: Boxes): ImageStyle {
  const { height: rawHeight, ...style } = StyleSheet.flatten(imageStyle) ?? {};
  const height = toPoints(rawHeight, getInnerHeight(containerStyle) ?? getInnerHeight(cardContainerStyle));
  return { ...style, height: height ?? 200 };
}

type Size = { width?: number; height?: number; alignSelf?: ReturnType<typeof toFlexAlignment> };

type Container = { insets: number; standardRatio?: string; windowWidth: number };

/** With `fixedRatio`, the first image of a carousel sets the ratio of the others. */
export function getImageSize(sizing: Sizing, { insets, standardRatio, windowWidth }: Container): Size {
  const { fixedAlignment = 'center', fixedRatio, fixedWidth, index = 0, parentWidth, useRatio } = sizing;
  if (!useRatio && !fixedRatio) return {};
  const isFixed = Boolean(fixedWidth) && !fixedRatio;
  const width = isFixed ? toNumber(fixedWidth) : (toNumber(parentWidth) || windowWidth) - insets;
  const ratio = (fixedRatio && index > 0 && toNumber(standardRatio)) || toNumber(sizing.ratio);
  return {
    width,
    ...(ratio && { height: width / ratio }),
    ...(isFixed && { alignSelf: toFlexAlignment(fixedAlignment) }),
  };
}

/**
 * Returns the frame that an image fills, and its ratio. Without a ratio, the style sets the image's height; without a
 * frame, also its width.
 */
export function useImageSize(sizing: Sizing & Styled, insets: number): { frame?: ViewStyle; ratio?: number } {
  const { width: windowWidth } = useWindowDimensions();
  const { setImageRatio, standardRatio } = useCarouselContext();
  const { alignSelf, height, width } = getImageSize(sizing, { insets, standardRatio, windowWidth });
  const isFirst = sizing.fixedRatio && sizing.index === 0;
  const reportRatio = useEffectEvent((firstWidth: number, firstHeight: number) =>
    setImageRatio?.(firstWidth, firstHeight),
  );
  useEffect(() => {
    if (isFirst && width && height) reportRatio(width, height);
  }, [height, isFirst, width]);
  if (!width) {
    if (hasOwnWidth(sizing)) return {};
    const { alignSelf, width: relativeWidth } = StyleSheet.flatten(sizing.imageStyle) ?? {};
    const availableWidth = (toNumber(sizing.parentWidth) || windowWidth) - insets;
    const width = toNumber(toPoints(relativeWidth, availableWidth)) || availableWidth;
    // The parent may be narrower than the calculated space. If it is as wide as the image, percentages can't refer to
    // it.
    const isPercentageOfParent =
      !sizing.parentWidth && !isAsWideAsContent(sizing) && String(relativeWidth).endsWith('%');
    return { frame: { alignSelf, maxWidth: isPercentageOfParent ? relativeWidth : '100%', width } };
  }
  // `maxWidth`, because some parents don't report how much of their width their insets take.
  return { frame: { alignSelf, maxWidth: '100%', width }, ratio: height && width / height };
}
