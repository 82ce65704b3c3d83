import { View } from 'react-native';
import { NavArrow } from './NavArrow';
import { useBackground } from './previews/background';
import { ComponentPreview, Sample } from './previews/ComponentPreview';

export default () => (
  <ComponentPreview name="NavArrow">
    <Arrows />
  </ComponentPreview>
);

function Arrows() {
  const { textColor, palette } = useBackground();
  return (
    <Sample name="Default, and larger in another color">
      <View style={{ alignItems: 'center', flexDirection: 'row', gap: 24 }}>
        <NavArrow color={textColor} />
        <NavArrow color={palette.primary} height={32} strokeWidth={3} width={20} />
      </View>
    </Sample>
  );
}
