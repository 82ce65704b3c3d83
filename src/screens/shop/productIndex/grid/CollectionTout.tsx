import { View } from 'react-native';
import { metaobjectQuery } from '@/commerce/storefront/defineMetaobjectsQuery';
import { MediaComponent } from '@/components/ui/MediaComponent';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { g, isStringArray } from '@/core/guards/g';
import { parseJSON, validate } from '@/core/guards/validate';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import type { CorlaProductIndex } from '@/records/shop/CorlaProductIndex';
import { parseRichText } from '@/screens/product/parseRichText';
import { useDefinedQuery } from '@/state/query/defineQuery';
import { resizeProductImage } from '@/theme/imageSizing';
import { createStyles, useStyles } from '@/theme/styles';

export type Tout = { image: string; title?: string; description?: string; color?: string; handle?: string };

const isImage = g.object({ image: g.object({ src: g.string() }) });

/**
 * Returns the tile that the shop's editors have placed before a collection's products. Undefined if there is none or it
 * has no image. While it loads, null reserves its cell, so that the products don't move when it appears.
 */
export function useCollectionTout({ metafields }: CorlaProductIndex): Tout | null | undefined {
  const [id = ''] = parseJSON(metafields?.collection_tout, isStringArray, { ignoreError: true }) ?? [];
  const { data, isLoading } = useDefinedQuery(metaobjectQuery(id), { enabled: Boolean(id) });
  const fields = new Map(data?.metaobject?.fields.map((field) => [field.key, field]));
  const getText = (key: string) => fields.get(key)?.value ?? undefined;
  const image = validate(fields.get('image')?.reference, isImage)?.image.src;
  if (!image) return isLoading ? null : undefined;
  return {
    image,
    title: getText('title'),
    description: parseRichText(getText('text'))?.[0],
    color: getText('font_color'),
    handle: getText('url')?.split('/').at(-1),
  };
}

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
