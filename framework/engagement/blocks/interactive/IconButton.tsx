import type { CommonBlockProps } from '@framework/engagement/blocks/defineBlock';
import { toNumber } from '@framework/engagement/render/insets';
import { fieldsOf, type ReadFields, readNumber, readText } from '@framework/guards/readers';
import { readBoxStyle } from '@framework/guards/viewProps';
import { Pressable } from '@platform/controls/pressable';
import type { ReactNode } from 'react';
import { useWindowDimensions, View, type ViewStyle } from 'react-native';
import { SENDING_STYLE } from './Answers';

const iconStyles = fieldsOf({
  /** A percentage of a third of the page's height. */
  width: readNumber,
  tintColor: readText,
});

/** The style fields of an icon block. */
export const iconStyleFields = {
  imageStylesDefault: iconStyles,
  imageStylesSelected: iconStyles,
  outerContainerStyles: readBoxStyle,
};

type Props = Pick<CommonBlockProps, 'bgPadding'> & {
  styles?: ReadFields<typeof iconStyleFields>;
  label: string;
  isSelected?: boolean;
  isSending?: boolean;
  onPress: () => void;
  children: ReactNode;
};

const DEFAULT_WIDTH = 12;

/** Returns the height of the page without its padding, which counts only if both top and bottom are set. */
const getPageHeight = (windowHeight: number, { paddingBottom, paddingTop }: ViewStyle = {}) => {
  const [top, bottom] = [toNumber(paddingTop), toNumber(paddingBottom)];
  return top && bottom ? windowHeight - top - bottom : windowHeight;
};

/** An icon button that scales with the height of the page. */
export function IconButton({
  bgPadding,
  children,
  isSelected,
  isSending,
  label,
  onPress,
  styles: customStyles,
}: Props) {
  const { height } = useWindowDimensions();
  const relativeSize = toNumber(customStyles?.imageStylesDefault?.width ?? DEFAULT_WIDTH) / 100;
  const size = (relativeSize * getPageHeight(height, bgPadding)) / 3;
  return (
    <Pressable
      accessibilityLabel={label}
      accessibilityRole="button"
      activeOpacity={0.8}
      aria-busy={isSending}
      aria-selected={isSelected}
      hitSlop={8}
      onPress={onPress}
      style={isSending && SENDING_STYLE}
    >
      <View style={{ height: size, width: size }}>{children}</View>
    </Pressable>
  );
}
