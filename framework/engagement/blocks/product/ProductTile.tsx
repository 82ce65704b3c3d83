import { StoredImage } from '@framework/engagement/blocks/image/SizedImage';
import { EngagementContext } from '@framework/engagement/render/contexts';
import { createBurstFilter } from '@framework/engagement/render/useActionHandler';
import { type ReadFields, readText } from '@framework/guards/readers';
import { readTextStyle } from '@framework/guards/viewProps';
import { Pressable } from '@platform/controls/pressable';
import { showAlert } from '@platform/device/alert';
import { canOpenUrl, openUrl } from '@platform/device/openUrl';
import { Text } from '@platform/media/text';
import { useContext, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { BlockProduct } from './products';

export const tileFields = {
  /** The start of a product's URL, which ends with the product's id. */
  deepLinkUrl: readText,
  titleStyle: readTextStyle,
  priceStyle: readTextStyle,
};

type Props = ReadFields<typeof tileFields> & {
  /** Initially, only the id is known. */
  product: BlockProduct;
};

export function ProductTile({ deepLinkUrl, priceStyle, product, titleStyle }: Props) {
  const { onBack } = useContext(EngagementContext);
  const { name, image, price, productId } = product;
  const [isNewPress] = useState(createBurstFilter);
  const open = () => isNewPress() && openProduct(`${deepLinkUrl}${productId}`, onBack);
  return (
    <Pressable
      accessibilityRole={deepLinkUrl ? 'link' : undefined}
      accessible={Boolean(deepLinkUrl)}
      activeOpacity={1}
      disabled={!deepLinkUrl}
      onPress={open}
    >
      <View style={styles.image}>
        {image && <StoredImage source={{ uri: image }} style={StyleSheet.absoluteFill} />}
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={2} style={[styles.name, titleStyle]}>
          {name}
        </Text>
        <Text style={[styles.price, priceStyle]}>{price}</Text>
      </View>
    </Pressable>
  );
}

const TEXT_COLOR = '#1a1917';

const styles = StyleSheet.create({
  name: { color: TEXT_COLOR, fontSize: 12, letterSpacing: 0.5 },
  image: { aspectRatio: 0.75, backgroundColor: '#eee' },
  price: { color: TEXT_COLOR, fontFamily: 'Arial-BoldMT', fontSize: 12, marginTop: 6 },
  texts: { minHeight: 65, paddingHorizontal: 16, paddingTop: 10 },
});

const showError = (problem: string): void =>
  showAlert({ title: `An error occurred: ${problem}`, message: '', buttons: [{ label: 'OK' }] });

/** Opens a product's URL. `closeStory` closes the story that contains the product, if the URL can be opened. */
export async function openProduct(url: string, closeStory?: () => void): Promise<void> {
  try {
    if (!(await canOpenUrl(url))) return showError(`can't handle url ${url}`);
    closeStory?.();
    await openUrl(url);
  } catch (error) {
    showError(String(error));
  }
}
