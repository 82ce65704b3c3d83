import { StyleSheet, View } from 'react-native';
import { CloseIcon } from '@/components/ui/CloseIcon/CloseIcon';
import { IconButton } from '@/components/ui/IconButton/IconButton';
import { Modal } from '@/components/ui/Modal/Modal';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';
import { ZoomableImage } from '@/components/ui/ZoomableImage/ZoomableImage';
import { i18n, keys } from '@/i18n/i18n';
import { resizeProductImage } from '@/theme/imageSizing';
import { createStyles, useStyles } from '@/theme/styles';

type Props = { isOpen: boolean; setOpen: (isOpen: boolean) => void; url?: string };

/** High enough for a sharp picture when it is enlarged. */
const PIXEL_RATIO = 8;

/** Pictures that only decorate a page, and are not worth enlarging. */
const DECORATIONS = [
  '5v55e3z3-er4o-4d75-ad83-6109id3508u4-1701461293802-grad.png',
  '77fbb50d-3a5a-4b16-806f-bd03372f5b04-1689083302467-Blank Image.png',
  'Transparent Gradient.png',
];

/** A picture over the whole window, which the shopper can enlarge. */
export function ImageZoomModal({ isOpen, setOpen, url }: Props) {
  const { screenWidth, screenHeight } = useScreenDimensions();
  const { styles } = useStyles(stylesFactory);
  if (!url || DECORATIONS.some((name) => url.includes(name))) return null;

  const { productImageResizedSource } = resizeProductImage({ uri: url }, screenWidth, PIXEL_RATIO);
  const handleModalClose = () => setOpen(false);
  return (
    <Modal
      accessibilityLabel={i18n.string(keys.accessibility.pdpImage)}
      animationType="fade"
      onRequestClose={handleModalClose}
      visible={isOpen}
    >
      <View style={styles.ground}>
        <View style={{ height: screenHeight, position: 'absolute', width: screenWidth }}>
          {productImageResizedSource && (
            <ZoomableImage
              source={productImageResizedSource}
              style={[StyleSheet.absoluteFill, { width: screenWidth }]}
            />
          )}
        </View>
        <IconButton
          label={i18n.string(keys.accessibility.closeBtn)}
          onPress={handleModalClose}
          style={styles.close}
        >
          <View style={styles.disc}>
            <CloseIcon />
          </View>
        </IconButton>
      </View>
    </Modal>
  );
}

const stylesFactory = createStyles(({ systemBackgroundPrimary }) => ({
  ground: { backgroundColor: systemBackgroundPrimary, flex: 1 },
  close: { left: 26, position: 'absolute', top: 24 },
  // Makes the dark cross visible on any picture.
  disc: {
    backgroundColor: 'rgba(255, 255, 255, 0.85)',
    borderRadius: 20,
    margin: -10,
    padding: 10,
  },
}));
