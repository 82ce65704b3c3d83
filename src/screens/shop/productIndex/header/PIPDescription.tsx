import { measureSize } from '@platform/layout/measureSize';
import { useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { HIT_SLOP } from '@/core/constants';
import { cleanText } from '@/core/utilities/text';
import { i18n, keys } from '@/i18n/i18n';
import type { CorlaProductIndex } from '@/records/shop/CorlaProductIndex';

/** The shop's description of a collection. A long one is collapsed to two lines. */
export function PIPDescription({ productIndex }: { productIndex?: CorlaProductIndex }) {
  const description = cleanText(productIndex?.description ?? '');
  return description && <CollapsibleText key={description} text={description} />;
}

const textProps = { lineHeight: 12, type: 'proxima-regular-2xs' } as const;

function CollapsibleText({ text }: { text: string }) {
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
  return (
    <View>
      {!isMeasured && (
        <View aria-hidden pointerEvents="none" ref={fullTextRef} style={styles.measure}>
          <Text {...textProps} onLayout={({ nativeEvent }) => setFullHeight(nativeEvent.layout.height)}>
            {text}
          </Text>
        </View>
      )}
      <View ref={collapsedTextRef}>
        <Text
          {...textProps}
          numberOfLines={isExpanded ? undefined : 2}
          onLayout={({ nativeEvent }) => setCollapsedHeight((height) => height ?? nativeEvent.layout.height)}
        >
          {text}
        </Text>
      </View>
      {isMeasured && fullHeight > collapsedHeight && (
        <Pressable
          accessibilityRole="button"
          hitSlop={HIT_SLOP}
          onPress={() => setExpanded(!isExpanded)}
          style={styles.button}
        >
          <Text letterSpacing={0.5} style={styles.link} type="proxima-2xs">
            {i18n.string(isExpanded ? keys.shop.readLess : keys.shop.readMore)}
          </Text>
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  measure: { left: 0, opacity: 0, position: 'absolute', right: 0, top: 0 },
  button: { alignSelf: 'flex-start', marginTop: 6 },
  link: { textDecorationLine: 'underline' },
});
