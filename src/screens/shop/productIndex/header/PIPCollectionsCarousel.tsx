import { use } from 'react';
import { FlatList, View } from 'react-native';
import { useTierInfo } from '@/backend/loyalty/tiers/useTierInfo';
import type { CollectionRecord } from '@/commerce/collections/CollectionRecord';
import { getCollectionImage } from '@/commerce/collections/navImages';
import { getSubcollectionData } from '@/commerce/collections/subcollectionData';
import { MediaComponent } from '@/components/ui/MediaComponent';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { cleanText } from '@/core/utilities/text';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { parseRichText } from '@/screens/product/metafields/parseRichText';
import { createStyles, useStyles } from '@/theme/styles';
import { PIPDataContext } from '../PIPDataContext';

export type CarouselCollection = CollectionRecord & {
  /** The path of the collection's page for members. By default, its regular page opens. */
  path?: string;
};

type Props = {
  collections: readonly CarouselCollection[];
  title?: string;
  hideDescription?: boolean;
  /** For members' pages: uses the color of the member's tier. */
  isLoyalty?: boolean;
  /** Uses the collections' menu images. */
  shouldUseNavImages?: boolean;
  /** Closes the surrounding menu, if any. */
  onCollectionsMenuClose?: () => void;
  /** Called when the current collection is pressed. */
  scrollToTop?: () => void;
};

/** A row of collections with their images. */
export function PIPCollectionsCarousel({ isLoyalty, ...props }: Props) {
  return isLoyalty ? <MemberRow {...props} /> : <Row {...props} />;
}

const MemberRow = (props: Props) => <Row {...props} color={useTierInfo().secondaryHexColor} />;

function Row({ collections, color, title, ...props }: Props & { color?: string }) {
  const { styles } = useStyles(stylesFactory);
  return (
    <View style={[styles.background, color !== undefined && { backgroundColor: color }]}>
      {title && (
        <Text style={styles.title} type="georgia-md">
          {title}
        </Text>
      )}
      <FlatList
        contentContainerStyle={styles.row}
        data={collections}
        horizontal
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <Card {...props} collection={item} />}
        showsHorizontalScrollIndicator={false}
      />
    </View>
  );
}

type CardProps = Omit<Props, 'collections' | 'isLoyalty' | 'title'> & { collection: CarouselCollection };

function Card({ collection, hideDescription, shouldUseNavImages, ...actions }: CardProps) {
  const { styles } = useStyles(stylesFactory);
  const { open, push } = useNavigator();
  const { productIndex } = use(PIPDataContext);
  const { image, shortDescription } = getSubcollectionData(collection);
  const [description] = parseRichText(shortDescription) ?? [];
  const { handle, id, path, title } = collection;

  const handleCollectionPress = () => {
    // Whether the screen already shows this collection's products.
    const isVisible = handle === productIndex?.handle || id === productIndex?.id;
    if (isVisible && actions.scrollToTop) return actions.scrollToTop();
    actions.onCollectionsMenuClose?.();
    if (path) open(path);
    else push(`/shop/pindex/${handle}`);
  };
  return (
    <Pressable
      accessibilityLabel={title}
      accessibilityRole="imagebutton"
      details={[!hideDescription && description]}
      onPress={handleCollectionPress}
      style={styles.card}
    >
      <MediaComponent
        imageWidth={CARD_WIDTH}
        url={shouldUseNavImages ? getCollectionImage(collection) : image}
      />
      <Text type="georgia-xs">{cleanText(title)}</Text>
      {!hideDescription && description && <Text type="proxima-regular-2xs">{description}</Text>}
    </Pressable>
  );
}

const CARD_WIDTH = 150;

const stylesFactory = createStyles(({ systemBackgroundPrimary }) => ({
  background: { backgroundColor: systemBackgroundPrimary, paddingTop: 20 },
  title: { marginBottom: 20, marginHorizontal: 20 },
  row: { columnGap: 8, paddingHorizontal: 20 },
  card: { rowGap: 6, width: CARD_WIDTH },
}));
