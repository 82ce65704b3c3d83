import type { CurrencyValue } from '@framework/storefront-api/prices';
import { formatAmount } from '@offered/framework/ui-kit/formatAmount';
import { Text } from '@platform/media/text';
import { isValidElement, type ReactElement } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

/** A text, an amount of money, or an element. */
type Content = string | CurrencyValue | ReactElement;

export type TotalProps = {
  keyName: Content;
  value: Content;
  style?: StyleProp<ViewStyle>;
  leftColumnStyle?: StyleProp<ViewStyle>;
  rightColumnStyle?: StyleProp<ViewStyle>;
  keyStyle?: StyleProp<TextStyle>;
  valueStyle?: StyleProp<TextStyle>;
};

function Cell({ content, style }: { content: Content; style: StyleProp<TextStyle> }) {
  if (isValidElement(content)) return content;
  return <Text style={style}>{typeof content === 'object' ? formatAmount(content) : content}</Text>;
}

/** A line of an order's summary. */
export function Total({
  keyName,
  keyStyle,
  leftColumnStyle,
  rightColumnStyle,
  style,
  value,
  valueStyle,
}: TotalProps) {
  return (
    <View style={[styles.row, style]}>
      <View style={[styles.column, leftColumnStyle]}>
        <Cell content={keyName} style={keyStyle} />
      </View>
      <View style={[styles.column, styles.right, rightColumnStyle]}>
        <Cell content={value} style={[styles.value, valueStyle]} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', paddingVertical: 3 },
  column: { width: '50%' },
  right: { alignItems: 'flex-end' },
  value: { textAlign: 'right' },
});
