import { useBackground } from '@framework/ui-kit/previews/background';
import { KitPage, Sample } from '@framework/ui-kit/previews/KitPage';
import { View } from 'react-native';
import { RefineActionBar } from './RefineActionBar';

export default () => (
  <KitPage name="RefineActionBar">
    <Bars />
  </KitPage>
);

function Bars() {
  const { ink, line, raised } = useBackground();
  const button = { backgroundColor: 'transparent', borderColor: line, borderWidth: 1 };
  const text = { color: ink };
  return (
    <>
      <Sample name="On a page that is not white">
        <View style={{ backgroundColor: raised, padding: 10 }}>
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
