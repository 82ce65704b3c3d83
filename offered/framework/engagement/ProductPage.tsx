import { resizeMode } from '@framework/engagement/blocks/fields';
import { SizedImage } from '@framework/engagement/blocks/image/SizedImage';
import { TextBlock } from '@framework/engagement/blocks/text/TextBlock';
import type { EngagementBlock } from '@framework/engagement/records';
import { fieldsOf, type Read, readNumberOrText, readText } from '@framework/guards/readers';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { formatCurrency } from './formatCurrency';

const readProduct = fieldsOf({
  title: readText,
  /** In US dollars. */
  priceRange: fieldsOf({ min: readNumberOrText }),
  imageUrl: readText,
  settings: fieldsOf({ resizeMode }),
  style: fieldsOf({ backgroundColor: readText }),
});

/** A product as recommended by the service. */
export type RecommendedProduct = EngagementBlock & Read<typeof readProduct>;

export type ProductPageStyles = {
  /** The padding around the text. */
  cardStyle?: ViewStyle;
  /** Adds a gradient behind the text, to keep it legible on a light image. */
  useGradient?: boolean;
};

/** A full-screen recommended product. */
export function ProductPage({
  cardStyle,
  item,
  useGradient,
}: ProductPageStyles & { item: RecommendedProduct }) {
  const { imageUrl, priceRange, settings, style, title } = readProduct(item) ?? {};
  return (
    <View style={[styles.page, { backgroundColor: style?.backgroundColor ?? '#ffffff' }]}>
      {imageUrl && (
        <SizedImage
          resizeMode={settings?.resizeMode}
          source={{ uri: imageUrl }}
          style={StyleSheet.absoluteFill}
        />
      )}
      {useGradient && <LinearGradient colors={GRADIENT_COLORS} style={styles.gradient} />}
      <SafeAreaView style={styles.texts}>
        <View style={cardStyle ?? styles.padding}>
          {title && <TextBlock containerStyle={TITLE_MARGIN} text={title} textStyle={styles.title} />}
          {priceRange?.min ? (
            <TextBlock text={formatCurrency(priceRange.min)} textStyle={styles.price} />
          ) : null}
        </View>
      </SafeAreaView>
    </View>
  );
}

const GRADIENT_COLORS = ['rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, 0.7)'] as const;
const TITLE_MARGIN = { marginBottom: 8 };

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  gradient: { aspectRatio: 1.5, bottom: 0, left: 0, position: 'absolute', width: '100%' },
  texts: { flex: 1, justifyContent: 'flex-end' },
  padding: { paddingBottom: 35, paddingHorizontal: 16 },
  title: { color: '#fff', fontSize: 24, fontWeight: '600', lineHeight: 28 },
  price: { color: '#fff', fontSize: 13, lineHeight: 16 },
});
