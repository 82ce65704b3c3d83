import { View } from 'react-native';
import { PreviewPage, Sample } from '@/components/previews/PreviewPage';
import { InfoIcon, NibbetPunchEmpty, QRCodeIcon, ScanQRIcon } from './icons';

export default () => (
  <PreviewPage>
    <Sample name="Member's icons">
      <View style={{ alignItems: 'center', columnGap: 16, flexDirection: 'row' }}>
        <InfoIcon />
        <InfoIcon height={15} width={15} />
        <ScanQRIcon color="#999" />
        <QRCodeIcon height={48} stroke="#999" width={50} />
        <NibbetPunchEmpty height={79} width={54} />
      </View>
    </Sample>
  </PreviewPage>
);
