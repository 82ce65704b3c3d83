import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { i18n, keys } from '@/i18n/i18n';
import { BrandLine } from './BrandLine';
import type { Brand } from './brandNames';

type Props = { favoriteBrands: readonly Brand[]; heartColor: string | undefined };

/** The number of brands shown initially. */
const INITIAL_COUNT = 6;

/** A member's favorite brands in two columns. */
export function MenuFavoriteBrands({ favoriteBrands, heartColor }: Props) {
  const [showsAll, setShowsAll] = useState(false);
  const count = favoriteBrands.length;
  if (!count) return null;
  const label = i18n.string(showsAll ? keys.shop.showLess : keys.shop.showMore);
  const colorProps = { color: heartColor };
  return (
    <>
      <View style={styles.heading}>
        <Text accessibilityRole="header" style={styles.title} type="georgia-xl">
          {i18n.string(keys.shop.favoriteBrands, { count })}
        </Text>
        {count > INITIAL_COUNT && (
          <Pressable
            accessibilityLabel={label}
            accessibilityRole="button"
            aria-expanded={showsAll}
            hitSlop={12}
            onPress={() => setShowsAll(!showsAll)}
            style={styles.toggle}
          >
            <Text {...colorProps} letterSpacing={1.5} type="proxima-xs">
              {label}
            </Text>
            <Text {...colorProps} style={styles.sign} type="proxima-2xl">
              {showsAll ? '−' : '+'}
            </Text>
          </Pressable>
        )}
      </View>
      <View style={styles.brands}>
        {favoriteBrands.slice(0, showsAll ? count : INITIAL_COUNT).map((brand) => (
          <View key={brand.id} style={styles.brand}>
            <BrandLine brand={brand} heartColor={heartColor} isFavorite numberOfLines={2} />
          </View>
        ))}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  heading: { alignItems: 'center', flexDirection: 'row', minHeight: 60, paddingTop: 20 },
  title: { flex: 1 },
  toggle: { alignItems: 'center', columnGap: 4, flexDirection: 'row' },
  sign: { textAlign: 'center', width: 15 },
  brands: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 4 },
  brand: { paddingRight: 20, width: '50%' },
});
