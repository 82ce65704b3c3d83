import { StyleSheet, View } from 'react-native';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { Text } from '@/components/ui/Text/Text';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';

const { enableCamera, enableLocation, viewSettings } = keys.id.loyalty.qr;

/** The height of the screen's header. */
const HEADER_HEIGHT = 64;

type Props = { cameraStatus: boolean; locationStatus: boolean };

/** Names the permission that the scanner is missing, with a button that opens the settings. */
export function ScanQRPermissions({ cameraStatus, locationStatus }: Props) {
  const { safeHeight } = useScreenDimensions();
  const { pop, push } = useNavigator();
  const showSettings = () => {
    pop();
    push('/account/app-settings');
  };
  return (
    <View style={[styles.notice, { height: safeHeight - HEADER_HEIGHT - 60 }]}>
      <Text lineHeight={24} textAlign="center" type="georgia-md">
        {!cameraStatus && i18n.string(enableCamera)}
        {cameraStatus && !locationStatus && i18n.string(enableLocation)}
      </Text>
      <CTAButton handleOnPress={showSettings} style={styles.button} text={i18n.string(viewSettings)} />
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { gap: 28, justifyContent: 'center', paddingHorizontal: 40 },
  button: { alignSelf: 'stretch' },
});
