import { View } from 'react-native';
import { MediaComponent } from '@/components/ui/MediaComponent';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { resizeProductImage } from '@/theme/imageSizing';
import { createStyles, useStyles } from '@/theme/styles';
import type { Tout } from './useCollectionTout';

type Props = { tout: Tout; cellWidth: number };

/** A tile in a collection's product list that opens another collection. */
export function CollectionTout({ cellWidth, tout: { color, description, handle, image, title } }: Props) {
  const { styles } = useStyles(stylesFactory);
  const { push } = useNavigator();
  return (
    <Pressable
      accessibilityLabel={title || 'collection tout'}
      accessibilityRole="button"
      details={[title && description]}
      onPress={() => handle && push(`/shop/pindex/${handle}`)}
    >
      <MediaComponent
        imageWidth={cellWidth}
        style={[styles.image, { width: resizeProductImage({}, cellWidth).productImageWidth }]}
        url={image}
      />
      {title && (
        <View style={styles.textContainer}>
          <Text color={color} textAlign="center" type="georgia-sm">
            {title}
          </Text>
          {description && (
            <Text color={color} textAlign="center" type="proxima-regular-2xs">
              {description}
            </Text>
          )}
        </View>
      )}
    </Pressable>
  );
}

const stylesFactory = createStyles(({ systemBackgroundHover }) => ({
  // Visible until the image has loaded.
  image: { backgroundColor: systemBackgroundHover },
  textContainer: { left: 0, padding: 12, position: 'absolute', right: 0, rowGap: 6, top: 0 },
}));
