import { ScrollView } from 'react-native';
import type { DrawingDetails } from '@/backend/drawings/requestDrawing';
import { ModalHeader } from '@/components/ui/ModalHeader';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { i18n, keys } from '@/i18n/i18n';
import { type ModalControls, makeModal } from '@/navigation/modals/modalTypes';
import { createStyles, useStyles } from '@/theme/styles';
import { type SelectedSize, toSize } from '../entrySelection';

type Props = ModalControls<SelectedSize> & Pick<DrawingDetails, 'product'>;

/** Lets the member select the size for an entry. */
export const MoveToBagModal = makeModal(({ product, resolve }: Props) => {
  const { styles } = useStyles(stylesFactory);
  return (
    <>
      <ModalHeader onClose={() => resolve()} title={i18n.string(keys.id.favorites.selectSize)} />
      <ScrollView>
        {product.variants.nodes.map(toSize).map((size) => (
          <Pressable
            accessibilityLabel={size.name}
            accessibilityRole="button"
            key={size.value}
            onPress={() => resolve(size)}
            style={styles.size}
          >
            <Text type="proxima-regular-md">{size.name}</Text>
          </Pressable>
        ))}
      </ScrollView>
    </>
  );
});

const stylesFactory = createStyles(({ bordersLight }) => ({
  size: {
    borderColor: bordersLight,
    borderTopWidth: 1,
    height: 56,
    justifyContent: 'center',
    paddingHorizontal: 20,
  },
}));
