import { StyleSheet, View } from 'react-native';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { getCollectionPath } from '@/screens/shop/menu/getMenuItemPath';
import type { Brand } from './brandNames';
import { FavoriteBrandHeart } from './FavoriteBrandHeart';

type Props = {
  brand: Brand;
  /** The color of the heart. Undefined for guests, who have no favorites. */
  heartColor: string | undefined;
  isFavorite: boolean;
  numberOfLines?: number;
};

/** A brand's name, which opens the brand's collection. Members see a heart before it. */
export function BrandLine({ brand, heartColor, isFavorite, numberOfLines = 1 }: Props) {
  const { push } = useNavigator();
  const { resourceId, title } = brand;
  return (
    <View style={styles.line}>
      {heartColor && <FavoriteBrandHeart brand={brand} color={heartColor} isFavorite={isFavorite} />}
      <Pressable
        accessibilityLabel={title}
        accessibilityRole="button"
        onPress={() => resourceId && push(getCollectionPath(resourceId))}
        style={styles.name}
      >
        <Text adjustsFontSizeToFit numberOfLines={numberOfLines} type="proxima-bold-sm">
          {title}
        </Text>
      </Pressable>
    </View>
  );
}

const BRAND_HEIGHT = 32;

const styles = StyleSheet.create({
  line: { alignItems: 'center', columnGap: 12, flexDirection: 'row' },
  name: { flex: 1, justifyContent: 'center', minHeight: BRAND_HEIGHT },
});
