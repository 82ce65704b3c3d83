import { Pressable } from '@platform/controls/pressable';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

export type ArrowProps = {
  showArrow?: boolean;
  prevArrowContainerStyle?: StyleProp<ViewStyle>;
  nextArrowContainerStyle?: StyleProp<ViewStyle>;
  prevArrowStyle?: StyleProp<ViewStyle>;
  nextArrowStyle?: StyleProp<ViewStyle>;
  prevLabel?: string;
  nextLabel?: string;
};

type Props = ArrowProps & {
  isFirst: boolean;
  isLast: boolean;
  onNext: () => void;
  onPrev: () => void;
};

export function CarouselArrows({
  isFirst,
  isLast,
  nextArrowContainerStyle,
  nextArrowStyle,
  nextLabel = 'Show next',
  onNext,
  onPrev,
  prevArrowContainerStyle,
  prevArrowStyle,
  prevLabel = 'Show previous',
  showArrow,
}: Props) {
  if (!showArrow) return null;
  return (
    <>
      {!isFirst && (
        <CarouselArrow
          containerStyle={prevArrowContainerStyle}
          label={prevLabel}
          onPress={onPrev}
          side="left"
          style={prevArrowStyle}
        />
      )}
      {!isLast && (
        <CarouselArrow
          containerStyle={nextArrowContainerStyle}
          label={nextLabel}
          onPress={onNext}
          side="right"
          style={nextArrowStyle}
        />
      )}
    </>
  );
}

type CarouselArrowProps = {
  side: 'left' | 'right';
  label: string;
  onPress: () => void;
  containerStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
};

function CarouselArrow({ side, label, onPress, containerStyle, style }: CarouselArrowProps) {
  return (
    <Pressable
      accessibilityLabel={label}
      accessibilityRole="button"
      onPress={onPress}
      style={[styles.area, { [side]: 0 }, containerStyle]}
    >
      <View style={[styles.chevron, styles[side], style]} />
    </Pressable>
  );
}

const CHEVRON_SIZE = 25;
const PRESS_AREA_SIZE = 48;

const styles = StyleSheet.create({
  area: {
    alignItems: 'center',
    height: PRESS_AREA_SIZE,
    justifyContent: 'center',
    marginTop: -PRESS_AREA_SIZE / 2,
    position: 'absolute',
    top: '50%',
    width: PRESS_AREA_SIZE,
    zIndex: 1,
  },
  chevron: { borderColor: 'black', borderTopWidth: 2, height: CHEVRON_SIZE, width: CHEVRON_SIZE },
  left: { borderLeftWidth: 2, transform: [{ rotate: '-45deg' }] },
  right: { borderRightWidth: 2, transform: [{ rotate: '45deg' }] },
});
