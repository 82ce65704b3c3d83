import { useBackground } from '@framework/ui-kit/previews/background';
import { ComponentPreview, Sample } from '@framework/ui-kit/previews/ComponentPreview';
import { View } from 'react-native';
import { RefineActionBar } from './RefineActionBar';

export default () => (
  <ComponentPreview name="RefineActionBar">
    <Bars />
  </ComponentPreview>
);

function Bars() {
  const { textColor, borderColor, surfaceColor } = useBackground();
  const button = { backgroundColor: 'transparent', borderColor, borderWidth: 1 };
  const text = { color: textColor };
  return (
    <>
      <Sample name="On a page that is not white">
        <View style={{ backgroundColor: surfaceColor, padding: 10 }}>
          <RefineActionBar />
        </View>
      </Sample>
      <Sample name="Outlined by its styles">
        <RefineActionBar
          filterButtonStyle={button}
          filterButtonTextStyle={text}
          sortButtonStyle={button}
          sortButtonTextStyle={text}
        />
      </Sample>
    </>
  );
}
