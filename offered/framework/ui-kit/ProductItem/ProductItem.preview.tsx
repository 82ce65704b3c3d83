import { useBackground } from '@framework/ui-kit/previews/background';
import { ComponentPreview, Sample } from '@framework/ui-kit/previews/ComponentPreview';
import { sampleImage } from '@framework/ui-kit/previews/sampleImage';
import Big from 'big.js';
import { View } from 'react-native';
import { ProductItem } from './ProductItem';
import { ProductItemFavoriteButton } from './ProductItemFavoriteButton';
import { ProductMetadata } from './ProductMetadata';

export default () => (
  <ComponentPreview name="ProductItem">
    <Tiles />
  </ComponentPreview>
);

const money = (value: number) => ({ currencyCode: 'USD', value: new Big(value) });
const shirt = {
  brand: 'Corla',
  images: [sampleImage()],
  originalPrice: money(98),
  price: money(79),
  review: { statistics: { averageRating: 4.5, reviewCount: 128 } },
  title: 'Linen Shirt',
};
const coat = {
  brand: 'コルラ',
  images: [sampleImage('#e6c9b8')],
  price: money(240),
  title: 'リバーシブルウールコート・ロング',
};
const SWATCHES = ['#6b7f4f', '#b2532b', '#1d2433'].map((swatch) => ({ swatch, value: swatch }));

function Tiles() {
  const { mutedColor, textColor, borderColor, palette } = useBackground();
  const text = { color: textColor };
  const styleProps = {
    brandStyle: { color: mutedColor },
    originalPriceStyle: { color: mutedColor },
    priceStyle: text,
    reviewCountStyle: { color: mutedColor },
    reviewIndicatorProps: { emptyColor: borderColor, itemColor: textColor, itemSize: 14 },
    titleStyle: text,
  };
  const tileProps = {
    ...styleProps,
    buttonProps: { palette },
    onPress: () => undefined,
    promoStyle: text,
    swatchesProps: { selectedColorContainerStyle: { borderColor: textColor } },
    variantTextStyle: { color: mutedColor },
  };
  return (
    <>
      <Sample name="Side by side, one with a favorite button">
        <View style={{ flexDirection: 'row', gap: 12 }}>
          <View style={{ flex: 1 }}>
            <ProductItem {...tileProps} {...shirt} />
            <ProductItemFavoriteButton onFavButtonPress={() => undefined} />
          </View>
          <ProductItem {...tileProps} {...coat} style={{ flex: 1 }} />
        </View>
      </Sample>
      <Sample name="Horizontal, with all options">
        <ProductItem
          {...tileProps}
          {...shirt}
          buttonText="Add to Bag"
          onButtonPress={() => undefined}
          orientation="horizontal"
          promotions={['Free shipping', 'Two for $140']}
          swatchItems={SWATCHES}
          variantText="3 Colors"
        />
      </Sample>
      <Sample name="ProductMetadata">
        <ProductMetadata {...styleProps} {...shirt} />
      </Sample>
    </>
  );
}
