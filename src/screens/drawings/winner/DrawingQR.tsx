import { View } from 'react-native';
import { Text } from '@/components/ui/Text/Text';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions';
import { i18n, keys } from '@/i18n/i18n';
import type { PartialDrawingEntry } from '@/records/loyalty/drawings';
import { encryptData, useQRData } from '@/screens/id/code/memberCode';
import { QRCode } from '@/screens/id/code/QRCode';
import { createStyles, useStyles } from '@/theme/styles';

/**
 * Returns the code that a winner shows at the store. Some wins have no code, and their instructions don't mention one.
 */
export function usePickupCode({ id, variant }: Pick<PartialDrawingEntry, 'id' | 'variant'>) {
  const { baseQRData, isLoading } = useQRData();
  const isKnown = Boolean(id && variant?.sku);
  return {
    code:
      isKnown && baseQRData
        ? encryptData(`${baseQRData}&drawingEntryId=${id}&sku=${variant?.sku}`)
        : undefined,
    /** Also true while the code is still being generated. */
    hasCode: isKnown && (isLoading || baseQRData !== undefined),
  };
}

/** The code that a winner shows at the store. Its space is reserved while the code is being generated. */
export function DrawingQR({ code }: { code: string | undefined }) {
  const { styles } = useStyles(stylesFactory);
  const { screenWidth } = useScreenDimensions();
  return (
    <View style={[styles.box, { width: screenWidth - 40 }]}>
      <View style={styles.code}>
        {code && <QRCode label={i18n.string(keys.drawing.qrCode)} size={190} value={code} />}
      </View>
      <Text style={styles.text} textAlign="center" type="proxima-regular-xs">
        {i18n.string(keys.drawing.qrCode)}
      </Text>
    </View>
  );
}

const stylesFactory = createStyles(({ bordersPrimary }) => ({
  box: { alignItems: 'center', borderColor: bordersPrimary, borderWidth: 1 },
  code: {
    alignItems: 'center',
    borderBottomWidth: 1,
    borderColor: bordersPrimary,
    height: 272,
    justifyContent: 'center',
    width: '92%',
  },
  text: { padding: 16 },
}));
