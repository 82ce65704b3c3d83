import { use } from 'react';
import { View } from 'react-native';
import { IMAGE_SCALE_FACTOR } from '@/commerce/collections/navImages';
import type { ShopMenuItem } from '@/commerce/menus/ShopMenuItem';
import { MediaComponent } from '@/components/ui/MediaComponent';
import { MultiCarousel } from '@/components/ui/MultiCarousel';
import { Pressable } from '@/components/ui/Pressable';
import { WasVisitedContext } from '@/components/ui/SwipedPages/SwipedPages';
import { Text } from '@/components/ui/Text/Text';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { createStyles, useStyles } from '@/theme/styles';
import { MENU_MARGIN } from './menuMargin';
import {
  getMenuCollectionImage,
  getMenuCollectionPath,
  getMenuCollectionTitle,
  type MenuCollection,
  prefetchCollection,
  useMenuCollections,
} from './useMenuCollections';

type Props = { menuItems: readonly ShopMenuItem[] };

const CARD_WIDTH = 175;
const CAROUSEL_GAP = 16;
const GRID_GAP = 12;

/** Collection images: a single one as wide as the menu, or several in a row. */
export function MenuCollectionsCarousel({ menuItems }: Props) {
  const { styles } = useStyles(stylesFactory);
  const fullWidth = useScreenDimensions().screenWidth - 2 * MENU_MARGIN;
  const { collections, isLoading } = useMenuCollections(menuItems);
  const [first, ...others] = collections;
  if (isLoading) {
    return (
      <View style={styles.ghosts}>
        {menuItems.map(({ id }) => (
          <Card key={id} width={menuItems.length > 1 ? CARD_WIDTH : fullWidth} />
        ))}
      </View>
    );
  }
  if (others.length) {
    return (
      <MultiCarousel
        contentContainerStyle={styles.margin}
        data={collections}
        hidePageIndicator
        itemWidth={CARD_WIDTH + CAROUSEL_GAP}
        keyExtractor={({ menuItem }) => menuItem.id}
        renderItem={({ item }) => (
          <Card menuCollection={item} title={item.collection.title} width={CARD_WIDTH} />
        )}
      />
    );
  }
  return (
    first &&
    getMenuCollectionImage(first) && (
      <View style={styles.margin}>
        <Card menuCollection={first} title={getMenuCollectionTitle(first)} width={fullWidth} />
      </View>
    )
  );
}

/** Collection images in two columns. A single last one takes the full row. */
export function MenuCollectionsGrid({ menuItems }: Props) {
  const { styles } = useStyles(stylesFactory);
  const fullWidth = useScreenDimensions().screenWidth - 2 * MENU_MARGIN;
  const { collections, isLoading } = useMenuCollections(menuItems);
  const getWidth = (index: number, count: number) =>
    index === count - 1 && index % 2 === 0 ? fullWidth : (fullWidth - GRID_GAP) / 2;
  return (
    <View style={styles.grid}>
      {isLoading
        ? menuItems.map(({ id }, index) => <Card key={id} width={getWidth(index, menuItems.length)} />)
        : collections.map((menuCollection, index) => (
            <Card
              key={menuCollection.menuItem.id}
              menuCollection={menuCollection}
              title={getMenuCollectionTitle(menuCollection)}
              width={getWidth(index, collections.length)}
            />
          ))}
    </View>
  );
}

type CardProps = {
  /** Undefined while the collection loads. The card reserves its space. */
  menuCollection?: MenuCollection;
  title?: string;
  width: number;
};

/** A collection's image above its title. */
function Card({ menuCollection, title, width }: CardProps) {
  const { styles } = useStyles(stylesFactory);
  const { push } = useNavigator();
  const hasBeenVisible = use(WasVisitedContext);
  const path = menuCollection && getMenuCollectionPath(menuCollection);
  return (
    <Pressable
      accessibilityLabel={menuCollection?.collection.title}
      accessibilityRole="button"
      details={[title]}
      disabled={!path}
      onPress={() => path && push(path)}
      onPressIn={() => prefetchCollection(path)}
      style={[styles.card, { width }]}
    >
      <MediaComponent
        imageWidth={width}
        scaleFactor={IMAGE_SCALE_FACTOR}
        style={styles.image}
        url={menuCollection && hasBeenVisible ? getMenuCollectionImage(menuCollection) : undefined}
      />
      <Text
        lineHeight={TITLE_LINE_HEIGHT}
        style={styles.title}
        textAlign="center"
        textTransform="none"
        type="proxima-xs"
      >
        {title}
      </Text>
    </Pressable>
  );
}

const TITLE_LINE_HEIGHT = 16;

const stylesFactory = createStyles(({ systemBackgroundSecondary }) => ({
  margin: { paddingLeft: MENU_MARGIN },
  ghosts: { columnGap: CAROUSEL_GAP, flexDirection: 'row', overflow: 'hidden', paddingLeft: MENU_MARGIN },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: GRID_GAP, marginHorizontal: MENU_MARGIN },
  card: { rowGap: 12 },
  // Reserves the space while image and title load.
  image: { aspectRatio: 1, backgroundColor: systemBackgroundSecondary },
  title: { minHeight: TITLE_LINE_HEIGHT },
}));
