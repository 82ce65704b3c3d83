import { Text } from '@platform/media/text';
import { StyleSheet, View } from 'react-native';
import { useBackground } from '../previews/background';
import { ComponentPreview, Sample } from '../previews/ComponentPreview';
import { types } from '../style/palette';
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
  const { textColor } = useBackground();
  return (
    <View style={styles.card}>
      <View style={[styles.image, { backgroundColor: `hsl(${24 + index * 40} 30% 72%)` }]} />
      <Text numberOfLines={2} style={[types.small, { color: textColor }]}>
        {title}
      </Text>
    </View>
  );
}

export default () => (
  <ComponentPreview name="MultiCarousel">
    <Carousels />
  </ComponentPreview>
);

function Carousels() {
  const { textColor, borderColor } = useBackground();
  const sharedProps = {
    dotActiveStyle: { backgroundColor: textColor },
    dotStyle: { backgroundColor: borderColor },
    nextArrowStyle: { borderColor: textColor },
    prevArrowStyle: { borderColor: textColor },
    renderItem: renderCard,
  };
  return (
    <>
      <Sample name="As many items as fit, with arrows">
        <MultiCarousel data={products} showArrow {...sharedProps} />
      </Sample>
      <Sample name="One item per page, with the edges of its neighbors and autoplay">
        <MultiCarousel autoplay centerMode data={products} itemsPerPage={1} peekSize={24} {...sharedProps} />
      </Sample>
      <Sample name="On a page that centers its content">
        <View style={styles.centered}>
          <MultiCarousel data={products} itemsPerPage={2} {...sharedProps} />
        </View>
      </Sample>
      <Sample name="A single item">
        <MultiCarousel data={products.slice(0, 1)} {...sharedProps} />
      </Sample>
    </>
  );
}

const styles = StyleSheet.create({
  card: { gap: 8, paddingRight: 12 },
  centered: { alignItems: 'center' },
  image: { height: 160 },
});
