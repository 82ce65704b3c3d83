import { ScrollView, View } from 'react-native';
import type { DrawingDetails } from '@/backend/drawings/requestDrawing';
import { CorlaFastImage } from '@/components/ui/CorlaFastImage/CorlaFastImage';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { ModalHeader } from '@/components/ui/ModalHeader';
import { Text } from '@/components/ui/Text/Text';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions';
import { i18n, keys } from '@/i18n/i18n';
import { type ModalControls, makeModal } from '@/navigation/modals/modalTypes';
import { YouMayAlsoLike } from '@/screens/drawings/YouMayAlsoLike';
import { createStyles, useStyles } from '@/theme/styles';

const strings = keys.drawing.entryReceived;

type Props = ModalControls<void> & { drawing: DrawingDetails };

/** Confirms an entry, and explains what happens next. */
export const EntryReceivedModal = makeModal(({ drawing: { product }, resolve }: Props) => {
  const { styles } = useStyles(stylesFactory);
  const { screenWidth } = useScreenDimensions();
  const image = product.images?.[0]?.src ?? product.image?.src;
  const close = () => resolve();
  return (
    <>
      <ModalHeader onClose={close} title={i18n.string(keys.drawing.enterDrawing)} />
      <ScrollView>
        <View style={styles.top}>
          <Text accessibilityRole="header" fontWeight="700" textAlign="center" type="georgia-4xl">
            {i18n.string(strings.title)}
          </Text>
          {image && (
            <CorlaFastImage source={{ uri: image }} style={{ height: screenWidth, width: screenWidth }} />
          )}
          <Text style={styles.entry} textAlign="center" type="georgia-md">
            {i18n.string(strings.description1)}
            <Text fontWeight="700" type="georgia-md">
              {product.title}
            </Text>
            {i18n.string(strings.description2)}
          </Text>
        </View>
        <View style={styles.next}>
          <Text accessibilityRole="header" type="proxima-bold-md">
            {i18n.string(strings.whatsNext)}
          </Text>
          <Text type="proxima-regular-sm">{i18n.string(strings.confirmation)}</Text>
          <Text type="proxima-regular-sm">{i18n.string(strings.instructions)}</Text>
          <CTAButton handleOnPress={close} style={styles.shop} text={i18n.string(keys.drawing.shopCorla)} />
        </View>
        <YouMayAlsoLike
          imageHeight={293}
          imageWidth={249}
          onImagePress={close}
          title={i18n.string(keys.getYourWinNotification.youMayAlsoLike)}
        />
      </ScrollView>
    </>
  );
});

const stylesFactory = createStyles(({ drawingBackground }) => ({
  top: { alignItems: 'center', backgroundColor: drawingBackground, gap: 24, paddingVertical: 36 },
  entry: { lineHeight: 22, paddingHorizontal: 36 },
  next: { gap: 16, padding: 36 },
  shop: { height: 40, marginTop: 12 },
}));
