import { View } from 'react-native';
import { Text } from '@/components/ui/Text/Text';
import { usePalette } from '@/components/ui/Text/usePalette';
import { MultiCarousel } from '@/components/ui/tkcomponents';
import { createStyles, useStyles } from '@/theme/styles';
import { Piece, PiecesPage } from './PiecesPage';

const products = [
  'Linen Shirt',
  'Wool Coat with a Hood and Two Pockets',
  'オーガニックコットンのTシャツ',
  'Silk Dress',
  'Denim Jacket',
  'Canvas Tote',
].map((title) => ({ id: title, title }));

type Product = (typeof products)[number];

const drawCard = ({ item, index }: { item: Product; index: number }) => <Card index={index} {...item} />;

function Card({ index, title }: Product & { index: number }) {
  const { styles } = useStyles(stylesFactory);
  return (
    <View style={styles.card}>
      <View style={[styles.picture, { backgroundColor: `hsl(${24 + index * 40} 30% 72%)` }]} />
      <Text numberOfLines={2} type="georgia-md">
        {title}
      </Text>
    </View>
  );
}

export default () => (
  <PiecesPage>
    <Carousels />
  </PiecesPage>
);

function Carousels() {
  const { iconPrimary, separatorPrimary } = usePalette();
  const arrowStyle = { borderColor: iconPrimary };
  const dots = {
    dotActiveStyle: { backgroundColor: iconPrimary },
    dotStyle: { backgroundColor: separatorPrimary },
  };
  return (
    <>
      <Piece name="As many as fit, with arrows">
        <MultiCarousel
          data={products}
          nextArrowStyle={arrowStyle}
          prevArrowStyle={arrowStyle}
          renderItem={drawCard}
          showArrow
          {...dots}
        />
      </Piece>
      <Piece name="A part of the next one, scrolling freely">
        <MultiCarousel data={products} hidePageIndicator itemsPerPage={1.6} noSnap renderItem={drawCard} />
      </Piece>
      <Piece name="One a page, turning by itself">
        <MultiCarousel
          autoplay
          data={products.slice(0, 3)}
          itemsPerPage={1}
          renderItem={drawCard}
          {...dots}
        />
      </Piece>
      <Piece name="A single one">
        <MultiCarousel data={products.slice(0, 1)} renderItem={drawCard} />
      </Piece>
    </>
  );
}

const stylesFactory = createStyles({
  card: { gap: 8, paddingRight: 12 },
  picture: { height: 180 },
});
