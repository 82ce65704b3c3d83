import { CodeScanner } from '@platform/controls/codeScanner';
import { StyleSheet, View } from 'react-native';
import { Loading } from '@/components/ui/Loading';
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

const feedback: Record<ScanResult, { borderColor: string; messageKey: string }> = {
  accept: { borderColor: '#32FF32', messageKey: scanAccept },
  reject: { borderColor: '#FF3B30', messageKey: scanReject },
  'reject-elsewhere': { borderColor: '#FF3B30', messageKey: scanRejectElsewhere },
  'reject-location': { borderColor: '#FF3B30', messageKey: scanRejectLocation },
  'reject-not-found': { borderColor: '#FF3B30', messageKey: scanRejectNotFound },
};

type Props = {
  /** Whether the scanner is visible or about to be. */
  isActive: boolean;
  /** Whether the dialogs for permissions have closed. */
  isReady: boolean;
};

/** The camera preview with a window for the code, and a text field to type one. */
export function ScanQRCamera({ isActive, isReady }: Props) {
  const { isRedeeming, redeemCode, redeemScannedCode, result } = useRedeemCode(isActive);
  const resultFeedback = result && feedback[result];
  return (
    <View style={styles.area}>
      {/* Unmounted when hidden: a camera that was still starting as the shopper left would stay on. */}
      {isReady && isActive && (
        <CodeScanner isActive={!result} onRead={redeemScannedCode} style={StyleSheet.absoluteFill} />
      )}
      <View pointerEvents="none" style={styles.overlay}>
        <View style={styles.dimmedArea} />
        <View
          style={[
            styles.window,
            resultFeedback && { borderColor: resultFeedback.borderColor, borderWidth: 4 },
          ]}
        />
      </View>
      {isRedeeming && (
        <View style={[styles.overlay, styles.busy]}>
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
            {i18n.string(resultFeedback?.messageKey ?? scanDescription)}
          </Text>
        </View>
      </View>
      <ScannerManualInput isBusy={isRedeeming} onSubmit={redeemCode} />
    </View>
  );
}

const WINDOW_SIZE = 240;
const RADIUS = 20;
/** Wide enough to reach the edges of any screen. */
const DIMMED_WIDTH = 1000;

const styles = StyleSheet.create({
  area: { backgroundColor: '#000000', flex: 1, minHeight: 420, overflow: 'hidden' },
  overlay: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  // A huge border darkens everything around the window.
  dimmedArea: {
    borderColor: 'rgba(0, 0, 0, 0.3)',
    borderRadius: RADIUS + DIMMED_WIDTH,
    borderWidth: DIMMED_WIDTH,
    height: WINDOW_SIZE + 2 * DIMMED_WIDTH,
    position: 'absolute',
    width: WINDOW_SIZE + 2 * DIMMED_WIDTH,
  },
  window: {
    borderColor: '#FFFFFF',
    borderRadius: RADIUS,
    borderWidth: 2,
    height: WINDOW_SIZE,
    width: WINDOW_SIZE,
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
  // Readable on any camera image.
  text: {
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
    borderRadius: 12,
    paddingHorizontal: 16,
    paddingVertical: 12,
  },
});
