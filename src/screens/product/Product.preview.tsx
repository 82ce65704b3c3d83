import Big from 'big.js';
import { View } from 'react-native';
import { Provider } from 'react-redux';
import { PreviewPage, Sample } from '@/components/previews/PreviewPage';
import { QueryProvider } from '@/core/query/QueryProvider';
import type { ListProduct } from '@/records/shop/CorlaProduct';
import { ProductBadge } from '@/screens/product/badge/ProductBadge';
import { BagIcon, HeartFilled, HeartOutline, QuestionIcon } from '@/screens/product/icons';
import { LoyaltyPoints } from '@/screens/product/LoyaltyPoints';
import { ProductPrice } from '@/screens/product/ProductPrice';
import { SwatchButton } from '@/screens/product/swatches/SwatchButton';
import { store } from '@/state/store';

const usd = (amount: string) => ({ currencyCode: 'USD', value: new Big(amount) });
const yen = (amount: string) => ({ currencyCode: 'JPY', value: new Big(amount) });

const shirt = {
  id: '1',
  slug: 'linen-shirt',
  title: 'Linen Shirt - Chalk',
  newTitle: 'Linen Shirt',
  color: 'Chalk',
  type: 'reduced',
  available: true,
  options: [],
  images: [],
  price: usd('128'),
  variants: [{ id: 'v', optionValues: {}, metafields: { product_variant_loyalty_point: '1280' } }],
} as unknown as ListProduct;

const tags = [
  'pre-order',
  'coming-soon',
  'In Store Only',
  'online-only',
  'web-exclusive',
  'made-to-order',
  'kids',
];

export default function ProductPreview() {
  return (
    <Provider store={store}>
      <QueryProvider>
        <PreviewPage>
          <Sample name="Badges">
            {(['primary', 'secondary'] as const).map((type) => (
              <View key={type} style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
                {tags.map((tag) => (
                  <ProductBadge key={tag} product={{ ...shirt, tags: [tag] }} type={type} />
                ))}
                <ProductBadge product={{ ...shirt, available: false }} type={type} />
              </View>
            ))}
          </Sample>
          <Sample name="Prices">
            <ProductPrice product={shirt} />
            <ProductPrice product={{ ...shirt, originalPrice: usd('160') }} />
            <ProductPrice product={{ ...shirt, price: yen('18500'), originalPrice: yen('24000') }} />
            <ProductPrice product={{ ...shirt, minPrice: usd('0'), maxPrice: usd('60') }} />
          </Sample>
          <Sample name="Points">
            <LoyaltyPoints product={shirt} quantity={2} />
          </Sample>
          <Sample name="Swatches and icons">
            <View style={{ alignItems: 'center', flexDirection: 'row', gap: 8 }}>
              {['#8a9a5b', '#c04f36', '#1f3a5f'].map((color, index) => (
                <SwatchButton
                  isSelected={index === 0}
                  key={color}
                  onSelect={() => {}}
                  swatch={{
                    swatch: color,
                    product: color,
                    image: `data:image/svg+xml,${encodeURIComponent(`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 1 1"><path fill="${color}" d="M0 0h1v1H0z"/></svg>`)}`,
                  }}
                />
              ))}
              <HeartFilled height={15} width={16} />
              <HeartOutline height={15} width={16} />
              <QuestionIcon />
              <View style={{ backgroundColor: '#333', padding: 8 }}>
                <BagIcon />
              </View>
            </View>
          </Sample>
        </PreviewPage>
      </QueryProvider>
    </Provider>
  );
}
