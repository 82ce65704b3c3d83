import { useInertUnless } from '@platform/controls/useInertUnless';
import { useIsFocused } from '@react-navigation/native';
import { type PropsWithChildren, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { DropdownHeader } from '@/components/ui/DropdownHeader/DropdownHeader';
import { LoadingScreen } from '@/components/ui/LoadingScreen';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { Text } from '@/components/ui/Text/Text';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { logError } from '@/core/logging/console';
import { delay } from '@/core/utilities/timing';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { MembersOnly } from '@/screens/id/MemberPage/MembersOnly';
import { cameraPermission, locationPermission, RESULTS } from '@/state/permissions/permissions';
import { ScanQRCamera } from './ScanQRCamera';
import { ViewQRComponent } from './ViewQRComponent';

const strings = keys.id.loyalty.qr;

/** Requests the camera and location permissions. Both are undefined until the shopper has answered. */
function useScanPermissions() {
  const [permissions, setPermissions] = useState<{ camera: boolean; location: boolean }>();
  const [isReady, setReady] = useState(false);

  useEffect(() => {
    const requestPermissions = async () => {
      const camera = (await cameraPermission.request()) === RESULTS.GRANTED;
      const location = (await locationPermission.request()) === RESULTS.GRANTED;
      setPermissions({ camera, location });
      // Lets the system dialogs close before the camera opens.
      await delay(ONE_SECOND_IN_MS);
      setReady(true);
    };
    requestPermissions().catch(logError);
  }, []);

  return { isReady, permissions };
}

/** The scanner for codes in stores, or the permissions that it still needs. */
function ScanQRComponent({ isActive }: { isActive: boolean }) {
  const { topInset } = useScreenDimensions();
  const { isReady, permissions } = useScanPermissions();
  if (!permissions) return <LoadingScreen height={topInset + 132} />;
  const { camera, location } = permissions;
  if (!(camera && location)) return <MissingPermission hasCamera={camera} />;
  return <ScanQRCamera isActive={isActive} isReady={isReady} />;
}

/** The height of the screen's header. */
const HEADER_HEIGHT = 64;

/** Names the permission that the scanner is missing, with a button that opens the settings. */
function MissingPermission({ hasCamera }: { hasCamera: boolean }) {
  const { safeHeight } = useScreenDimensions();
  const { pop, push } = useNavigator();
  const showSettings = () => {
    pop();
    push('/account/app-settings');
  };
  return (
    <View style={[styles.notice, { height: safeHeight - HEADER_HEIGHT - 60 }]}>
      <Text lineHeight={24} textAlign="center" type="georgia-md">
        {i18n.string(hasCamera ? strings.enableLocation : strings.enableCamera)}
      </Text>
      <CTAButton
        handleOnPress={showSettings}
        style={styles.button}
        text={i18n.string(strings.viewSettings)}
      />
    </View>
  );
}

const QR_TAB = { myQrCode: 'myQrCode', scanCode: 'scanCode' } as const;
type QR_TAB = keyof typeof QR_TAB;

const CAMERA_START_MS = 200;

/** The member's own code for the stores, and the scanner for codes in stores. */
export default function QR({ params: { scan } }: { params: { scan?: unknown } }) {
  const { pop } = useNavigator();
  const isFocused = useIsFocused();
  const [activeTab, setActiveTab] = useState<QR_TAB>(scan ? QR_TAB.scanCode : QR_TAB.myQrCode);
  const [hasScanner, setHasScanner] = useState(Boolean(scan));
  const [isSwitching, setSwitching] = useState(false);

  // Gives the camera time to start before it becomes visible.
  useEffect(() => {
    if (!isSwitching) return;
    const timer = setTimeout(() => {
      setActiveTab(QR_TAB.scanCode);
      setSwitching(false);
    }, CAMERA_START_MS);
    return () => clearTimeout(timer);
  }, [isSwitching]);

  const selectTab = (tab: QR_TAB) => {
    const isFirstScan = tab === QR_TAB.scanCode && !hasScanner;
    setSwitching(isFirstScan);
    if (isFirstScan) setHasScanner(true);
    else setActiveTab(tab);
  };
  const getLabel = (tab: QR_TAB) => i18n.string(strings.tabs[tab]);
  const isScanning = activeTab === QR_TAB.scanCode;
  return (
    <ScreenWrapper scroll={false} wrapInSafeArea>
      <DropdownHeader
        dropdownAccessibilityLabel={getLabel(activeTab)}
        items={[QR_TAB.myQrCode, QR_TAB.scanCode].map((tab) => ({
          key: tab,
          onPress: () => selectTab(tab),
          title: getLabel(tab),
        }))}
        onBackPress={pop}
        title={getLabel(activeTab)}
      />
      <MembersOnly>
        <View style={styles.area}>
          <Tab isActive={!isScanning}>
            <ViewQRComponent />
          </Tab>
          {hasScanner && (
            <Tab isActive={isScanning}>
              <ScanQRComponent isActive={(isScanning || isSwitching) && isFocused} />
            </Tab>
          )}
        </View>
      </MembersOnly>
    </ScreenWrapper>
  );
}

/** One of two overlapping views. The hidden one keeps its state. */
function Tab({ children, isActive }: PropsWithChildren<{ isActive: boolean }>) {
  const accessibilityProps = useInertUnless(isActive);
  return (
    <View
      {...accessibilityProps}
      pointerEvents={isActive ? 'auto' : 'none'}
      style={[StyleSheet.absoluteFill, !isActive && styles.hidden]}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1 },
  hidden: { opacity: 0 },
  notice: { gap: 28, justifyContent: 'center', paddingHorizontal: 40 },
  button: { alignSelf: 'stretch' },
});
