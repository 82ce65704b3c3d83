import { Image, StyleSheet } from 'react-native';
import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { MultiCarousel } from '@/components/ui/MultiCarousel';
import { Pressable } from '@/components/ui/Pressable';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions';
import { BRANDS_LINK_MAP } from '@/core/enums/brands';
import { normalizeBrandName } from '@/core/utilities/text';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { getStyleQuizAnswersFromVoskCustomer } from '@/reports/attributes/styleQuiz';
import { brandLogos } from '@/theme/images/brandLogos';
import { createStyles, useStyles } from '@/theme/styles';
import { PortalSection } from './PortalSection';

const TILE_SIZE = 94;

/** The member's favorite brands, if the app has their logos. */
export default function BrandsPortal() {
  const { styles } = useStyles(stylesFactory);
  const { screenWidth } = useScreenDimensions();
  const { open } = useNavigator();
  const { data: membership } = useVoskCustomerQuery();
  const brands = getStyleQuizAnswersFromVoskCustomer(membership)?.brands?.flatMap((brand) => {
    const logo = brandLogos[normalizeBrandName(brand)];
    return logo ? { brand, logo } : [];
  });
  if (!brands?.length) return null;
  const isRow = brands.length > 1;
  return (
    <PortalSection
      handleOnPress={() => open('/account/my-preferences')}
      title={i18n.string(keys.forYou.brands)}
      titleButton={i18n.string(keys.forYou.retakeQuiz)}
      titleButtonStyle={styles.link}
    >
      <MultiCarousel
        data={brands}
        hidePageIndicator
        itemsPerPage={(screenWidth - (isRow ? 18 : 0) - 20) / TILE_SIZE}
        noSnap
        renderItem={({ item: { brand, logo } }) => (
          <Pressable
            accessibilityLabel={brand}
            accessibilityRole="button"
            onPress={() => open(`/shop/pindex/${encodeURIComponent(BRANDS_LINK_MAP[brand] ?? brand)}`)}
            style={styles.tile}
          >
            <Image resizeMode="contain" source={logo} style={styles.logo} />
          </Pressable>
        )}
        style={isRow ? fullWidth.row : fullWidth.single}
      />
    </PortalSection>
  );
}

/** The row extends to the edges of the screen. */
const fullWidth = StyleSheet.create({
  row: { marginHorizontal: -20, paddingLeft: 20 },
  single: { alignItems: 'flex-start' },
});

const stylesFactory = createStyles(({ bordersLight }) => ({
  link: { textDecorationLine: 'underline' },
  tile: {
    alignItems: 'center',
    borderColor: bordersLight,
    borderRadius: TILE_SIZE / 2,
    borderWidth: 1,
    height: TILE_SIZE,
    justifyContent: 'center',
    width: TILE_SIZE,
  },
  logo: { height: 56, width: 56 },
}));
