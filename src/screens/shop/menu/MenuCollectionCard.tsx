import { use } from 'react';
import { IMAGE_SCALE_FACTOR } from '@/commerce/collections/navImages';
import { MediaComponent } from '@/components/ui/MediaComponent';
import { Pressable } from '@/components/ui/Pressable';
import { WasVisitedContext } from '@/components/ui/SwipedPages/WasVisitedContext';
import { Text } from '@/components/ui/Text/Text';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { createStyles, useStyles } from '@/theme/styles';
import { getMenuCollectionPath, prefetchCollection } from './menuCollections';
import type { MenuCollection } from './useMenuCollections';

type Props = {
  /** Undefined while the collection loads. The card reserves its space. */
  menuCollection?: MenuCollection;
  image?: string;
  title?: string;
  width: number;
};

/** A collection's image above its title. */
export function MenuCollectionCard({ menuCollection, image, title, width }: Props) {
  const { styles } = useStyles(stylesFactory);
  const { push } = useNavigator();
  const hasBeenVisible = use(WasVisitedContext);
  return (
    <Pressable
      accessibilityLabel={menuCollection?.collection.title}
      accessibilityRole="button"
      details={[title]}
      disabled={!menuCollection}
      onPress={() => menuCollection && push(getMenuCollectionPath(menuCollection))}
      onPressIn={() => menuCollection && prefetchCollection(getMenuCollectionPath(menuCollection))}
      style={[styles.card, { width }]}
    >
      <MediaComponent
        imageWidth={width}
        scaleFactor={IMAGE_SCALE_FACTOR}
        style={styles.image}
        url={hasBeenVisible ? image : undefined}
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
  card: { rowGap: 12 },
  // Reserves the space while image and title load.
  image: { aspectRatio: 1, backgroundColor: systemBackgroundSecondary },
  title: { minHeight: TITLE_LINE_HEIGHT },
}));
