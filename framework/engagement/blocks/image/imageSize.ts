import type { GivenProps } from '@framework/engagement/blocks/defineBlock';
import { isAsWideAsText, isInRow, YIELDING } from '@framework/engagement/blocks/layout/yielding';
import { useCarouselContext } from '@framework/engagement/render/contexts';
import { getInnerHeight, toNumber, toPoints } from '@framework/engagement/render/insets';
import { toPlace } from '@framework/engagement/render/placement';
import { boolean, number, type ReadFields, text } from '@framework/guards/readers';
import { useEffect, useEffectEvent } from 'react';
import {
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  type ViewStyle,
} from 'react-native';

export const sizingFields = {
  /** Sizes the image from `ratio`, width to height. */
  useRatio: boolean,
  ratio: number,
  fixedWidth: number,
  fixedAlignment: text,
};

type Sizing = ReadFields<typeof sizingFields> &
  Pick<
    GivenProps,
    'cardContainerStyle' | 'containerStyle' | 'fixedRatio' | 'fromComponentRow' | 'index' | 'parentWidth'
  >;

type Styled = { readonly imageStyle?: StyleProp<ImageStyle> };

/** Whether an image's width is written in points, or follows from its height, and not from its place. */
export function hasOwnWidth({ fixedWidth, imageStyle, useRatio }: Sizing & Styled): boolean {
  if (useRatio) return Boolean(fixedWidth);
  const { aspectRatio, height, width = aspectRatio && height } = StyleSheet.flatten(imageStyle) ?? {};
  return typeof width === 'number';
}

/** In a row, an image without a width of its own shrinks to leave room for the blocks beside it. */
export const leaveRoom = (sizing: Sizing & Styled) => isInRow(sizing) && !hasOwnWidth(sizing) && YIELDING;

type Boxes = Styled & { readonly cardContainerStyle?: ViewStyle; readonly containerStyle?: ViewStyle };

/** The style of an image, which may fill the nearest box with a written height. */
export function getImageStyle({ cardContainerStyle, containerStyle, imageStyle }: Boxes): ImageStyle {
  const { height: written, ...style } = StyleSheet.flatten(imageStyle) ?? {};
  const height = toPoints(written, getInnerHeight(containerStyle) ?? getInnerHeight(cardContainerStyle));
  return { ...style, height: height ?? 200 };
}

type Size = { width?: number; height?: number; alignSelf?: ReturnType<typeof toPlace> };

type Room = { insets: number; standardRatio?: string; windowWidth: number };

export function getImageSize(sizing: Sizing, { insets, standardRatio, windowWidth }: Room): Size {
  const { fixedAlignment = 'center', fixedRatio, fixedWidth, index = 0, parentWidth, useRatio } = sizing;
  if (!useRatio && !fixedRatio) return {};
  const isFixed = Boolean(fixedWidth) && !fixedRatio;
  const width = isFixed ? toNumber(fixedWidth) : (toNumber(parentWidth) || windowWidth) - insets;
  const ratio = (fixedRatio && index > 0 && toNumber(standardRatio)) || toNumber(sizing.ratio);
  return {
    width,
    ...(ratio && { height: width / ratio }),
    ...(isFixed && { alignSelf: toPlace(fixedAlignment) }),
  };
}

/**
 * The box that an image fills, and its ratio. Without a ratio, an image is as high as its style says, and without a box
 * also as wide. The first image of a carousel tells the others its ratio.
 */
export function useImageSize(sizing: Sizing & Styled, insets: number): { frame?: ViewStyle; ratio?: number } {
  const { width: windowWidth } = useWindowDimensions();
  const { setImageRatio, standardRatio } = useCarouselContext();
  const { alignSelf, height, width } = getImageSize(sizing, { insets, standardRatio, windowWidth });
  const isFirst = sizing.fixedRatio && sizing.index === 0;
  const reportRatio = useEffectEvent((ofWidth: number, toHeight: number) =>
    setImageRatio?.(ofWidth, toHeight),
  );
  useEffect(() => {
    if (isFirst && width && height) reportRatio(width, height);
  }, [height, isFirst, width]);
  if (!width) {
    if (hasOwnWidth(sizing)) return {};
    const { alignSelf, width: share } = StyleSheet.flatten(sizing.imageStyle) ?? {};
    const room = (toNumber(sizing.parentWidth) || windowWidth) - insets;
    const width = toNumber(toPoints(share, room)) || room;
    // The box may be narrower than its room. One that is as wide as the image has no width to share out.
    const isOfBox = !sizing.parentWidth && !isAsWideAsText(sizing) && String(share).endsWith('%');
    return { frame: { alignSelf, maxWidth: isOfBox ? share : '100%', width } };
  }
  // Some views around an image don't tell how much of its width they take, hence `maxWidth`.
  return { frame: { alignSelf, maxWidth: '100%', width }, ratio: height && width / height };
}
