import { useBackground } from '@framework/ui-kit/previews/background';
import { KitPage, Sample } from '@framework/ui-kit/previews/KitPage';
import { View } from 'react-native';
import { CartCount } from './CartCount';

export default () => (
  <KitPage name="CartCount">
    <Bags />
  </KitPage>
);

const ROW = { flexDirection: 'row', gap: 16 } as const;
const corners = ['topLeft', 'topRight', 'bottomLeft', 'bottomRight'] as const;

function Bags() {
  const { ink } = useBackground();
  const look = { cartImageStyle: { tintColor: ink } };
  return (
    <>
      <Sample name="Empty, and fuller and fuller">
        <View style={ROW}>
          {[0, 1, 12, 128].map((count) => (
            <CartCount count={count} key={count} {...look} />
          ))}
        </View>
      </Sample>
      <Sample name="With the number in a corner">
        <View style={ROW}>
          {corners.map((corner) => (
            <CartCount count={3} key={corner} textPosition={corner} {...look} />
          ))}
        </View>
      </Sample>
    </>
  );
}
