import { measureSize } from '@platform/layout/measureSize';
import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text, type TextProps } from '@/components/ui/Text/Text';

type Props = Omit<TextProps, 'children' | 'numberOfLines' | 'onLayout' | 'style'> & {
  children: string;
  /** The number of lines of the collapsed text. */
  numberOfLines?: number;
  /** Renders the button that expands the text. Short texts have none. */
  renderTruncatedFooter: (unfold: () => void) => ReactNode;
  renderRevealedFooter: (fold: () => void) => ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: TextProps['style'];
};

/** Collapses a long text to its first lines. Needs a new key when its text changes. */
export function ReadMoreText({
  children,
  containerStyle,
  numberOfLines = 3,
  renderRevealedFooter,
  renderTruncatedFooter,
  textStyle,
  ...textProps
}: Props) {
  const [isUnfolded, setUnfolded] = useState(false);
  const [fullHeight, setFullHeight] = useState<number>();
  const [foldedHeight, setFoldedHeight] = useState<number>();
  const whole = useRef<View>(null);
  const folded = useRef<View>(null);
  // Measures before the first paint. Otherwise the button would appear later and push down the content below.
  useLayoutEffect(() => {
    if (whole.current) measureSize(whole.current, (_width, height) => setFullHeight(height || undefined));
    if (folded.current) measureSize(folded.current, (_width, height) => setFoldedHeight(height || undefined));
  }, []);
  const isMeasured = fullHeight !== undefined && foldedHeight !== undefined;
  const isFoldable = isMeasured && fullHeight > foldedHeight;
  return (
    <View style={containerStyle}>
      {!isMeasured && (
        <View aria-hidden pointerEvents="none" ref={whole} style={styles.measure}>
          <Text
            {...textProps}
            onLayout={({ nativeEvent }) => setFullHeight(nativeEvent.layout.height)}
            style={textStyle}
          >
            {children}
          </Text>
        </View>
      )}
      <View ref={folded}>
        <Text
          {...textProps}
          numberOfLines={isUnfolded ? undefined : numberOfLines}
          onLayout={({ nativeEvent }) => setFoldedHeight((known) => known ?? nativeEvent.layout.height)}
          style={textStyle}
        >
          {children}
        </Text>
      </View>
      {isFoldable &&
        (isUnfolded
          ? renderRevealedFooter(() => setUnfolded(false))
          : renderTruncatedFooter(() => setUnfolded(true)))}
    </View>
  );
}

const styles = StyleSheet.create({
  measure: { left: 0, opacity: 0, position: 'absolute', right: 0, top: 0 },
});
