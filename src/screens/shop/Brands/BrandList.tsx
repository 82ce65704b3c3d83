import { StyleSheet, View } from 'react-native';
import { BrandsAlphabetList } from '@/components/ui/AlphabetList/BrandsAlphabetList';
import type { AlphabetItem, AlphabetSection } from '@/components/ui/AlphabetList/groupByAlphabet';
import { Divider } from '@/components/ui/Divider';
import { Gap } from '@/components/ui/Gap';
import { Text } from '@/components/ui/Text/Text';
import { BrandLine } from './BrandLine';
import type { Brand } from './brandNames';
import { MenuFavoriteBrands } from './MenuFavoriteBrands';
import { useHeartColor } from './useHeartColor';

type Props = {
  brands: readonly Brand[];
  favoriteBrands: readonly Brand[];
};

/** The brands by first letter, below a member's favorites. */
export function BrandList({ brands, favoriteBrands }: Props) {
  const heartColor = useHeartColor();
  const byId = new Map(brands.map((brand) => [brand.id, brand]));

  const renderBrand = ({ key }: AlphabetItem) => {
    const brand = byId.get(key);
    return (
      brand && (
        <View style={styles.line}>
          <BrandLine brand={brand} heartColor={heartColor} isFavorite={favoriteBrands.includes(brand)} />
        </View>
      )
    );
  };
  const renderLetter = ({ title }: AlphabetSection) => (
    <View style={styles.letter}>
      <Divider />
      <Text accessibilityRole="header" type="georgia-xl">
        {title}
      </Text>
    </View>
  );
  return (
    <View style={styles.list}>
      <BrandsAlphabetList
        items={brands.map(({ id, title }) => ({ key: id, value: title }))}
        listFooterComponent={<Gap height={32} />}
        listHeaderComponent={<MenuFavoriteBrands favoriteBrands={favoriteBrands} heartColor={heartColor} />}
        renderRow={renderBrand}
        renderSectionHeader={renderLetter}
      />
    </View>
  );
}

/** The width of the alphabet index at the side. */
const INDEX_WIDTH = 32;

const styles = StyleSheet.create({
  list: { flex: 1, paddingHorizontal: 20 },
  letter: { minHeight: 56, marginRight: INDEX_WIDTH, paddingTop: 12, rowGap: 12 },
  line: { paddingRight: INDEX_WIDTH },
});
