import { StyleSheet, View } from 'react-native';
import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { BrandsAlphabetList } from '@/components/ui/AlphabetList/BrandsAlphabetList';
import type { AlphabetItem, AlphabetSection } from '@/components/ui/AlphabetList/groupByAlphabet';
import { Divider } from '@/components/ui/Divider';
import { Gap } from '@/components/ui/Gap';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { Text } from '@/components/ui/Text/Text';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { useIsTrueFor } from '@/core/utilities/useIsTrueFor';
import { useMember } from '@/customer/account/useMember';
import { QueryContent } from '@/navigation/page/QueryContent';
import { BrandLine } from './BrandLine';
import type { Brand } from './brandNames';
import { useHeartColor } from './FavoriteBrandHeart';
import { MenuFavoriteBrands } from './MenuFavoriteBrands';
import { useMenuBrands } from './useMenuBrands';

const FAVORITES_TIMEOUT_MS = 5 * ONE_SECOND_IN_MS;

/** All brands from A to Z, below a member's favorites. */
export default function Brands() {
  const { favoriteBrands = [], query } = useMenuBrands();
  const { status } = useMember();
  const { isLoading: isCustomerLoading } = useVoskCustomerQuery();
  const isLoading = status === 'loading' || isCustomerLoading;
  const isLate = useIsTrueFor(isLoading, FAVORITES_TIMEOUT_MS);
  // Favorites that loaded after the list would push it down.
  const isPending = isLoading && !isLate;
  return (
    <ScreenWrapper scroll={false} showTopDivider>
      <QueryContent query={isPending ? { ...query, data: undefined } : query}>
        {(brands) => <BrandList brands={brands} favoriteBrands={favoriteBrands} />}
      </QueryContent>
    </ScreenWrapper>
  );
}

type Props = {
  brands: readonly Brand[];
  favoriteBrands: readonly Brand[];
};

/** The brands by first letter, below a member's favorites. */
function BrandList({ brands, favoriteBrands }: Props) {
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
