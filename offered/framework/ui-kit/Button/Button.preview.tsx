import { images } from '@framework/ui-kit/images/images';
import { useBackground } from '@framework/ui-kit/previews/background';
import { ComponentPreview, Sample } from '@framework/ui-kit/previews/ComponentPreview';
import { View } from 'react-native';
import { Button } from './Button';

export default () => (
  <ComponentPreview name="Button">
    <Buttons />
  </ComponentPreview>
);

const ROW = { alignItems: 'center', flexDirection: 'row', flexWrap: 'wrap', gap: 12 } as const;

function Buttons() {
  const { palette } = useBackground();
  return (
    <>
      <Sample name="Filled, outlined and bare">
        <View style={ROW}>
          <Button palette={palette} title="Checkout" />
          <Button light palette={palette} title="Checkout" />
          <Button link palette={palette} title="Checkout" />
        </View>
      </Sample>
      <Sample name="In the other roles">
        <View style={ROW}>
          <Button color="secondary" palette={palette} title="Move to Wishlist" />
          <Button color="accent" palette={palette} title="Apply" />
          <Button color="error" palette={palette} title="Remove" />
        </View>
      </Sample>
      <Sample name="In three sizes, with an icon, and loading">
        <View style={ROW}>
          <Button palette={palette} size="small" title="Small" />
          <Button
            icon={images.check}
            iconStyle={{ tintColor: palette.onPrimary }}
            palette={palette}
            size="large"
            title="ショッピングバッグに追加"
          />
          <Button loading palette={palette} style={{ width: 120 }} title="Loading" />
        </View>
      </Sample>
    </>
  );
}
