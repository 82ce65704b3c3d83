import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Total, type TotalProps } from './Total';

type Props = { totals: readonly TotalProps[]; style?: StyleProp<ViewStyle> };

/** The summary of an order, such as discounts, taxes and the total. */
export function Totals({ style, totals }: Props) {
  // A line's key is its name. If several lines have the same name, such as discounts, only the first uses it.
  const getKey = ({ keyName }: TotalProps, index: number) =>
    typeof keyName === 'string' && totals.findIndex((total) => total.keyName === keyName) === index
      ? keyName
      : index;
  return (
    <View style={style}>
      {totals.map((total, index) => (
        <Total key={getKey(total, index)} {...total} />
      ))}
    </View>
  );
}
