import { measureSize } from '@platform/layout/measureSize';
import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, type TextProps } from '@/components/ui/Text/Text';

type Props = Omit<TextProps, 'children' | 'numberOfLines' | 'onLayout' | 'style'> & {
  children: string;
  /** The number of lines of the collapsed text. */
  numberOfLines: number;
  /** Renders the button that expands the text, unless the text is short. */
  renderTruncatedFooter: (expand: () => void) => ReactNode;
  renderRevealedFooter: (collapse: () => void) => ReactNode;
};

/** Collapses a long text to its first lines. Needs a new key when its text changes. */
export function ReadMoreText({
  children,
  numberOfLines,
  renderRevealedFooter,
  renderTruncatedFooter,
  ...textProps
}: Props) {
  const [isExpanded, setExpanded] = useState(false);
  const [fullHeight, setFullHeight] = useState<number>();
  const [collapsedHeight, setCollapsedHeight] = useState<number>();
  const fullTextRef = useRef<View>(null);
  const collapsedTextRef = useRef<View>(null);
  // Measures before the first paint. Otherwise the button would appear later and push down the content below.
  useLayoutEffect(() => {
    if (fullTextRef.current)
      measureSize(fullTextRef.current, (_width, height) => setFullHeight(height || undefined));
    if (collapsedTextRef.current)
      measureSize(collapsedTextRef.current, (_width, height) => setCollapsedHeight(height || undefined));
  }, []);
  const isMeasured = fullHeight !== undefined && collapsedHeight !== undefined;
  const isCollapsible = isMeasured && fullHeight > collapsedHeight;
  return (
    <View>
      {!isMeasured && (
        <View aria-hidden pointerEvents="none" ref={fullTextRef} style={styles.measure}>
          <Text {...textProps} onLayout={({ nativeEvent }) => setFullHeight(nativeEvent.layout.height)}>
            {children}
          </Text>
        </View>
      )}
      <View ref={collapsedTextRef}>
        <Text
          {...textProps}
          numberOfLines={isExpanded ? undefined : numberOfLines}
          onLayout={({ nativeEvent }) => setCollapsedHeight((height) => height ?? nativeEvent.layout.height)}
        >
          {children}
        </Text>
      </View>
      {isCollapsible &&
        (isExpanded
          ? renderRevealedFooter(() => setExpanded(false))
          : renderTruncatedFooter(() => setExpanded(true)))}
    </View>
  );
}

const styles = StyleSheet.create({
  measure: { left: 0, opacity: 0, position: 'absolute', right: 0, top: 0 },
});
