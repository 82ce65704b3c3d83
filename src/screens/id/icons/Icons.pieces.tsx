import { View } from 'react-native';
import { Piece, PiecesPage } from '@/components/pieces/PiecesPage';
import { InfoIcon } from './InfoIcon';
import { NibbetPunchEmpty } from './NibbetPunchEmpty';
import { QRCodeIcon } from './QRCodeIcon';
import { ScanQRIcon } from './ScanQRIcon';

export default () => (
  <PiecesPage>
    <Piece name="Member's icons">
      <View style={{ alignItems: 'center', columnGap: 16, flexDirection: 'row' }}>
        <InfoIcon />
        <InfoIcon height={15} width={15} />
        <ScanQRIcon color="#999" />
        <QRCodeIcon height={48} stroke="#999" width={50} />
        <NibbetPunchEmpty height={79} width={54} />
      </View>
    </Piece>
  </PiecesPage>
);
