import { CodeScanner } from '@platform/controls/codeScanner';
import { StyleSheet, View } from 'react-native';
import { Loading } from '@/components/ui/Loading/Loading';
import { Text } from '@/components/ui/Text/Text';
import { i18n, keys } from '@/i18n/i18n';
import type { ScanResult } from './redeemCode';
import { ScannerManualInput } from './ScannerManualInput';
import { useRedeemCode } from './useRedeemCode';

const {
  scanAccept,
  scanDescription,
  scanReject,
  scanRejectElsewhere,
  scanRejectLocation,
  scanRejectNotFound,
} = keys.id.loyalty.qr;

const looks: Record<ScanResult, { border: string; text: string }> = {
  accept: { border: '#32FF32', text: scanAccept },
  reject: { border: '#FF3B30', text: scanReject },
  'reject-elsewhere': { border: '#FF3B30', text: scanRejectElsewhere },
  'reject-location': { border: '#FF3B30', text: scanRejectLocation },
  'reject-not-found': { border: '#FF3B30', text: scanRejectNotFound },
};

type Props = {
  /** Whether the scanner is visible, or about to be. */
  isActive: boolean;
  isReady: boolean;
};

/** The camera's image with a window for the code, and a field for typing a code. */
export function ScanQRCamera({ isActive, isReady }: Props) {
  const { isRedeeming, readCode, redeemCode, result } = useRedeemCode(isActive);
  const look = result && looks[result];
  return (
    <View style={styles.area}>
      {/* A hidden camera would stay on, if it was still opening as the shopper left. */}
      {isReady && isActive && (
        <CodeScanner isActive={!result} onRead={readCode} style={StyleSheet.absoluteFill} />
      )}
      <View pointerEvents="none" style={styles.cover}>
        <View style={styles.shade} />
        <View style={[styles.window, look && { borderColor: look.border, borderWidth: 4 }]} />
      </View>
      {isRedeeming && (
        <View style={[styles.cover, styles.busy]}>
          <Loading color="#FFFFFF" size="large" />
        </View>
      )}
      <View pointerEvents="none" style={styles.message}>
        <View style={styles.text}>
          <Text
            accessibilityLiveRegion="polite"
            color="#FFFFFF"
            lineHeight={20}
            textAlign="center"
            type="georgia-md"
          >
            {i18n.string(look?.text ?? scanDescription)}
          </Text>
        </View>
      </View>
      <ScannerManualInput isBusy={isRedeeming} onSubmit={redeemCode} />
    </View>
  );
}

const WINDOW = 240;
const RADIUS = 20;
/** Wide enough to reach the edges of any screen. */
const SHADE = 1000;

const styles = StyleSheet.create({
  area: { backgroundColor: '#000000', flex: 1, minHeight: 420, overflow: 'hidden' },
  cover: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  // The border of a box darkens everything around its inside.
  shade: {
    borderColor: 'rgba(0, 0, 0, 0.3)',
    borderRadius: RADIUS + SHADE,
    borderWidth: SHADE,
    height: WINDOW + 2 * SHADE,
    position: 'absolute',
    width: WINDOW + 2 * SHADE,
  },
  window: {
    borderColor: '#FFFFFF',
    borderRadius: RADIUS,
    borderWidth: 2,
    height: WINDOW,
    width: WINDOW,
  },
  busy: { backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  message: {
    bottom: 0,
    height: '30%',
    justifyContent: 'center',
    left: 0,
    paddingHorizontal: 24,
    position: 'absolute',
    right: 0,
  },
  // White is read on whatever the camera sees.
  text: {
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
    borderRadius: 12,
    paddingHorizontal: 16,
    paddingVertical: 12,
  },
});
