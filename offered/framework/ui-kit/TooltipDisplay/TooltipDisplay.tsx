import { palette } from '@framework/ui-kit/style/palette';
import type { PropsWithChildren } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

type Props = PropsWithChildren<{
  show?: boolean;
  /** The edge of the bubble that has the arrow: "top" or "bottom". */
  positionY?: string;
  /** The arrow's position on that edge: "left", "right", or "center". */
  positionX?: string;
  /** The style of the bubble, which also sets its position. */
  style?: StyleProp<ViewStyle>;
  innerStyle?: StyleProp<ViewStyle>;
  tooltipArrowStyle?: StyleProp<ViewStyle>;
}>;

/** A tooltip. Its arrow points at the explained element. */
export function TooltipDisplay({
  children,
  innerStyle,
  positionX,
  positionY,
  show = false,
  style,
  tooltipArrowStyle,
}: Props) {
  if (!show) return null;
  return (
    <View style={[styles.bubble, style]}>
      <View
        style={[
          styles.edge,
          positionY === 'bottom' ? styles.bottom : styles.top,
          positionX === 'left' && styles.left,
          positionX === 'right' && styles.right,
        ]}
      >
        <View
          style={[
            styles.arrow,
            positionY === 'bottom' ? styles.pointsDown : styles.pointsUp,
            tooltipArrowStyle,
          ]}
        />
      </View>
      <View style={[styles.content, innerStyle]}>{children}</View>
    </View>
  );
}

const ARROW_SIZE = 14;

const styles = StyleSheet.create({
  bubble: {
    backgroundColor: palette.background,
    borderColor: palette.secondary,
    borderRadius: 12,
    borderWidth: 1,
    boxShadow: '0 19px 38px rgba(0, 0, 0, 0.1)',
    position: 'absolute',
    zIndex: 10000,
  },
  edge: { flexDirection: 'row', justifyContent: 'center', left: 0, position: 'absolute', right: 0 },
  bottom: { bottom: -ARROW_SIZE / 2 },
  top: { top: -ARROW_SIZE / 2 },
  left: { justifyContent: 'flex-start', left: ARROW_SIZE },
  right: { justifyContent: 'flex-end', right: ARROW_SIZE },
  arrow: {
    backgroundColor: palette.background,
    borderColor: palette.secondary,
    borderLeftWidth: 1,
    borderTopLeftRadius: 4,
    borderTopWidth: 1,
    height: ARROW_SIZE,
    width: ARROW_SIZE,
  },
  pointsDown: { transform: [{ rotate: '-135deg' }] },
  pointsUp: { transform: [{ rotate: '45deg' }] },
  content: { paddingHorizontal: 20, paddingVertical: 15 },
});
