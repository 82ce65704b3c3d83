import { BlockPage } from '@framework/engagement/blocks/previews/BlockPage';
import { sampleImage } from '@framework/ui-kit/previews/sampleImage';
import { ScrollView, View } from 'react-native';
import { ProductTile } from './ProductTile';

const sides = { paddingLeft: 16, paddingRight: 16 };
const thumbnail = { source: sampleImage() };
const link = { actions: { type: 'deep-link', value: '/shop' } };

/** Renders the product tiles alone, because the blocks that contain them fetch their products from a service. */
const tiles = [
  { name: 'Linen Shirt', image: sampleImage('#e7dccb').uri, price: '$49', productId: '1' },
  { name: 'Wool coat with a hood that can be taken off', price: '$290', productId: '2' },
];

export default () => (
  <ScrollView>
    <BlockPage
      blocks={{
        RecipeList: {
          private_type: 'RecipeList',
          containerStyle: sides,
          items: [
            { link, text: 'Linen, washed twice', thumbnail },
            { text: 'Buttons of horn', thumbnail },
            { text: 'ひとつまみの忍耐' },
          ],
        },
        ShopIngredients: {
          private_type: 'ShopIngredients',
          icon: { type: 'rightArrow' },
          text: 'Shop all of it',
          textStyle: { fontWeight: '600' },
        },
      }}
      name="Product blocks"
    />
    <View style={{ columnGap: 9, flexDirection: 'row', padding: 16 }}>
      {tiles.map((product) => (
        <View key={product.productId} style={{ width: 170 }}>
          <ProductTile product={product} />
        </View>
      ))}
    </View>
  </ScrollView>
);
