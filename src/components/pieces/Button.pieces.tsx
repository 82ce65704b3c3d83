import { View } from 'react-native';
import { getTypeStyle } from '@/components/ui/Text/textTypes';
import { usePalette } from '@/components/ui/Text/usePalette';
import { Button } from '@/components/ui/tkcomponents';
import { assetsImages } from '@/theme/images/assetsImages';
import { Piece, PiecesPage } from './PiecesPage';

export default () => (
  <PiecesPage>
    <Buttons />
  </PiecesPage>
);

const ROW = { flexDirection: 'row', flexWrap: 'wrap', gap: 12 } as const;

function Buttons() {
  const { buttonPrimary, iconPrimary, textButtonLabelPrimary } = usePalette();
  const titleStyle = getTypeStyle('proxima-medium-xs');
  const palette = { link: iconPrimary, primary: buttonPrimary, onPrimary: textButtonLabelPrimary };
  return (
    <>
      <Piece name="Filled, outlined and bare">
        <View style={ROW}>
          <Button title="Checkout" />
          <Button light title="Checkout" />
          <Button link title="Checkout" />
        </View>
      </Piece>
      <Piece name="In the other roles">
        <View style={ROW}>
          <Button color="secondary" title="Move to Wishlist" />
          <Button color="accent" title="Apply" />
          <Button color="error" title="Remove" />
        </View>
      </Piece>
      <Piece name="In three sizes, with an icon, and loading">
        <View style={ROW}>
          <Button size="small" title="Small" />
          <Button icon={assetsImages.whiteCheck} size="large" title="ショッピングバッグに追加" />
          <Button loading style={{ width: 120 }} title="Loading" />
        </View>
      </Piece>
      <Piece name="In the theme’s own colours">
        <Button palette={palette} titleStyle={titleStyle} title="Proceed to Checkout" />
        <Button color="link" light palette={palette} titleStyle={titleStyle} title="Continue Shopping" />
      </Piece>
    </>
  );
}
