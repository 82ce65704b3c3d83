import { useGround } from '@framework/ui-kit/pieces/ground';
import { KitPage, Piece } from '@framework/ui-kit/pieces/KitPage';
import { View } from 'react-native';
import { SelectableRow } from './SelectableRow';

export default () => (
  <KitPage name="SelectableRow">
    <Rows />
  </KitPage>
);

function Rows() {
  const { ink, line } = useGround();
  const look = { style: { borderColor: line }, textStyle: { color: ink } };
  return (
    <>
      <Piece name="Any number of them">
        <View>
          <SelectableRow selected title="Linen" {...look} />
          <SelectableRow title="オーガニックコットン" {...look} />
          <SelectableRow
            selected
            title="Wool, Cashmere and Everything Else That Has to Be Washed by Hand"
            {...look}
          />
        </View>
      </Piece>
      <Piece name="One of them">
        <View accessibilityRole="radiogroup">
          <SelectableRow radioButton selected title="Newest First" {...look} />
          <SelectableRow radioButton title="Price, Low to High" {...look} />
        </View>
      </Piece>
    </>
  );
}
