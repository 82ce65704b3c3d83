import { useBackground } from '@framework/ui-kit/previews/background';
import { ComponentPreview, Sample } from '@framework/ui-kit/previews/ComponentPreview';
import { View } from 'react-native';
import { CartCount } from './CartCount';

export default () => (
  <ComponentPreview name="CartCount">
    <Bags />
  </ComponentPreview>
);

const ROW = { flexDirection: 'row', gap: 16 } as const;
const corners = ['topLeft', 'topRight', 'bottomLeft', 'bottomRight'] as const;

function Bags() {
  const { textColor } = useBackground();
  const styleProps = { cartImageStyle: { tintColor: textColor } };
  return (
    <>
      <Sample name="From empty to three digits">
        <View style={ROW}>
          {[0, 1, 12, 128].map((count) => (
            <CartCount count={count} key={count} {...styleProps} />
          ))}
        </View>
      </Sample>
      <Sample name="With the number in a corner">
        <View style={ROW}>
          {corners.map((corner) => (
            <CartCount count={3} key={corner} textPosition={corner} {...styleProps} />
          ))}
        </View>
      </Sample>
    </>
  );
}
