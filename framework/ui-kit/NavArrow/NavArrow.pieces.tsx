import { useGround } from '@framework/ui-kit/pieces/ground';
import { KitPage, Piece } from '@framework/ui-kit/pieces/KitPage';
import { View } from 'react-native';
import { NavArrow } from './NavArrow';

export default () => (
  <KitPage name="NavArrow">
    <Arrows />
  </KitPage>
);

function Arrows() {
  const { ink, palette } = useGround();
  return (
    <Piece name="As it is, and larger in another colour">
      <View style={{ alignItems: 'center', flexDirection: 'row', gap: 24 }}>
        <NavArrow color={ink} />
        <NavArrow color={palette.primary} height={32} strokeWidth={3} width={20} />
      </View>
    </Piece>
  );
}
