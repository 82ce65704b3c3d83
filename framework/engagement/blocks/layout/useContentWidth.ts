import type { GivenProps } from '@framework/engagement/blocks/defineBlock';
import { getHorizontalInsets, toNumber } from '@framework/engagement/render/insets';
import { useWindowDimensions } from 'react-native';

/** The width that a block has for its content. Where its box is as wide as its content, shares of that would be too small. */
export function useContentWidth({ cardContainerStyle, containerStyle, parentWidth }: GivenProps): number {
  const { width } = useWindowDimensions();
  const room = toNumber(parentWidth) || width - getHorizontalInsets(cardContainerStyle);
  return room - getHorizontalInsets(containerStyle);
}
