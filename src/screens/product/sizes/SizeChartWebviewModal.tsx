import { View } from 'react-native';
import { ModalHeader } from '@/components/ui/ModalHeader/ModalHeader';
import { ModalHalfScreen } from '@/components/ui/tkcomponents/ModalHalfScreen';
import { i18n, keys } from '@/i18n/i18n';
import { AppWebView } from '@/screens/web/AppWebView/AppWebView';

type Props = { url: string; visible: boolean; onClose: () => void };

const HEIGHT = 600;

/** The shop's size chart, as a bottom sheet. */
export const SizeChartWebviewModal = ({ url, visible, onClose }: Props) => (
  <ModalHalfScreen
    accessibilityLabel={i18n.string(keys.pdp.sizeGuide)}
    height={HEIGHT}
    onRequestClose={onClose}
    visible={visible}
  >
    <View style={{ flex: 1 }}>
      <ModalHeader onClose={onClose} />
      <AppWebView url={url} isInModal keepsAppLinksInPage showsLoading />
    </View>
  </ModalHalfScreen>
);
