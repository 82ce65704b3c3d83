import { View } from 'react-native';
import { PreviewPage, Sample } from '@/components/previews/PreviewPage';
import { InfoIcon } from './InfoIcon';
import { NibbetPunchEmpty } from './NibbetPunchEmpty';
import { QRCodeIcon } from './QRCodeIcon';
import { ScanQRIcon } from './ScanQRIcon';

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
