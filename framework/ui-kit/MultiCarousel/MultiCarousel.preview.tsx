import { useBackground } from '@framework/ui-kit/previews/background';
import { KitPage, Sample } from '@framework/ui-kit/previews/KitPage';
import { types } from '@framework/ui-kit/style/palette';
import { Text } from '@platform/media/text';
import { StyleSheet, View } from 'react-native';
import { MultiCarousel } from './MultiCarousel';

const products = [
  'Linen Shirt',
  'Wool Coat with a Hood and Two Pockets',
  'オーガニックコットンのTシャツ',
  'Silk Dress',
  'Denim Jacket',
  'Canvas Tote',
].map((title) => ({ id: title, title }));

type Product = (typeof products)[number];

const renderCard = ({ item, index }: { item: Product; index: number }) => <Card index={index} {...item} />;

function Card({ index, title }: Product & { index: number }) {
  const { ink } = useBackground();
  return (
    <View style={styles.card}>
      <View style={[styles.picture, { backgroundColor: `hsl(${24 + index * 40} 30% 72%)` }]} />
      <Text numberOfLines={2} style={[types.small, { color: ink }]}>
        {title}
      </Text>
    </View>
  );
}

export default () => (
  <KitPage name="MultiCarousel">
    <Carousels />
  </KitPage>
);

function Carousels() {
  const { ink, line } = useBackground();
  const look = {
    dotActiveStyle: { backgroundColor: ink },
    dotStyle: { backgroundColor: line },
    nextArrowStyle: { borderColor: ink },
    prevArrowStyle: { borderColor: ink },
    renderItem: renderCard,
  };
  return (
    <>
      <Sample name="As many as fit, with arrows">
        <MultiCarousel data={products} showArrow {...look} />
      </Sample>
      <Sample name="One a page, with the edges of its neighbours, turning by itself">
        <MultiCarousel autoplay centerMode data={products} itemsPerPage={1} peekSize={24} {...look} />
      </Sample>
      <Sample name="On a page that centres what is on it">
        <View style={styles.centred}>
          <MultiCarousel data={products} itemsPerPage={2} {...look} />
        </View>
      </Sample>
      <Sample name="A single one">
        <MultiCarousel data={products.slice(0, 1)} {...look} />
      </Sample>
    </>
  );
}

const styles = StyleSheet.create({
  card: { gap: 8, paddingRight: 12 },
  centred: { alignItems: 'center' },
  picture: { height: 160 },
});
