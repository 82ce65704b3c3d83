import { ScrollView, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import type { DrawingDetails } from '@/backend/drawings/requestDrawing';
import { CloseIcon } from '@/components/ui/CloseIcon';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { IconButton } from '@/components/ui/IconButton';
import { MediaComponent } from '@/components/ui/MediaComponent';
import { Text } from '@/components/ui/Text/Text';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions';
import { voskMoneyToCurrencyValue } from '@/core/utilities/money';
import { i18n, keys } from '@/i18n/i18n';
import type { PartialDrawingEntry } from '@/records/loyalty/drawings';
import { getDrawingName } from '@/screens/drawings/drawingFormatters';
import { YouMayAlsoLike } from '@/screens/drawings/YouMayAlsoLike';
import { createStyles, useStyles } from '@/theme/styles';
import { DrawingQR, usePickupCode } from './DrawingQR';
import { isPickup } from './isPickup';
import { PickupDetails } from './PickupDetails';

const strings = keys.getYourWinNotification;

type Props = {
  drawing: DrawingDetails;
  entry: PartialDrawingEntry;
  onClose: () => void;
  onOpenProduct: () => void;
  onShop: () => void;
  onShowTerms: () => void;
};

/** The message to a winner: the product, and how to get it. */
export function WinNotice({ drawing, entry, onClose, onOpenProduct, onShop, onShowTerms }: Props) {
  const { styles } = useStyles(stylesFactory);
  const { screenWidth } = useScreenDimensions();
  const isInStore = isPickup(drawing, entry);
  const { code, hasCode } = usePickupCode(entry);
  const price = voskMoneyToCurrencyValue(entry.variant?.price);
  const charge =
    price?.value.gt(0) && `${i18n.string(strings.whatsNextChargedMessage)} ${i18n.currency(price)}.`;
  const nextSteps = [
    i18n.string(strings.whatsNextMessage),
    isInStore ? i18n.string(strings.whatsNextPickUpMessage) : charge,
  ].filter(Boolean);
  const image = drawing.product.image?.src;
  return (
    <SafeAreaView style={styles.window}>
      <ScrollView showsVerticalScrollIndicator={false}>
        <View style={styles.top}>
          <IconButton label={i18n.string(keys.accessibility.closeBtn)} onPress={onClose} style={styles.close}>
            <CloseIcon />
          </IconButton>
          <Text
            accessibilityRole="header"
            adjustsFontSizeToFit
            fontSize={62}
            fontWeight="700"
            lineHeight={66}
            numberOfLines={2}
            textAlign="center"
            textTransform="uppercase"
          >
            {i18n.string(strings.youWon)}
          </Text>
          {isInStore && hasCode && <DrawingQR code={code} />}
          {image && (
            <MediaComponent
              imageWidth={screenWidth}
              style={{ height: screenWidth, width: screenWidth }}
              url={image}
            />
          )}
          <Text style={styles.congratulations} textAlign="center" type="proxima-regular-sm">
            {i18n.string(strings.congratulations1)}
            <Text type="proxima-bold-sm">{` ${getDrawingName(drawing)}. `}</Text>
            {isInStore
              ? hasCode && i18n.string(strings.congratulations2)
              : i18n.string(strings.congratulations2Online)}
          </Text>
        </View>
        <View style={styles.bottom}>
          <View style={styles.next}>
            <Text accessibilityRole="header" type="proxima-bold-md">
              {i18n.string(strings.whatsNextTitle)}
            </Text>
            <Text type="proxima-regular-sm">{nextSteps.join(' ')}</Text>
            {isInStore && (
              <PickupDetails drawing={drawing} entry={entry} hasCode={hasCode} onShowTerms={onShowTerms} />
            )}
            <CTAButton handleOnPress={onShop} style={styles.shop} text={i18n.string(strings.shopButton)} />
          </View>
          <YouMayAlsoLike
            gap={15}
            hasBottomButton
            onImagePress={onOpenProduct}
            title={i18n.string(strings.youMayAlsoLike)}
          />
        </View>
      </ScrollView>
    </SafeAreaView>
  );
}

const stylesFactory = createStyles(({ drawingBackground, systemBackgroundPrimary }) => ({
  window: { backgroundColor: drawingBackground, flex: 1 },
  top: { alignItems: 'center', gap: 24, paddingBottom: 50 },
  close: { alignSelf: 'flex-end', margin: 20, marginBottom: 0 },
  congratulations: { paddingHorizontal: 36 },
  bottom: { backgroundColor: systemBackgroundPrimary },
  next: { gap: 16, padding: 36 },
  shop: { marginTop: 24 },
}));
