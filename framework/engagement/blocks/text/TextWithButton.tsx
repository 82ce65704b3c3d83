import { CTABlock, type CTARecord } from '@framework/engagement/blocks/action/CTABlock';
import { toNumber } from '@framework/engagement/render/insets';
import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { TextBlock, type TextRecord } from './TextBlock';

type Props = {
  contents?: { Text?: TextRecord; CTA?: CTARecord };
  containerStyle?: StyleProp<ViewStyle>;
  titleContainer?: StyleProp<ViewStyle>;
  /** The text's share of the row, where the button's is 1. */
  textFlex?: number | string;
};

/** A text, and a button at the end of its row. */
export const TextWithButton = memo(function TextWithButton(props: Props) {
  const { containerStyle, contents, titleContainer } = props;
  const share = toNumber(props.textFlex) || 1;
  return (
    <View style={[styles.row, containerStyle]}>
      <View style={[styles.text, { maxWidth: `${(100 * share) / (share + 1)}%` }, titleContainer]}>
        <TextBlock {...contents?.Text} />
      </View>
      <View style={styles.button}>
        <CTABlock {...contents?.CTA} />
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  // A button that is wider than its share takes the rest from the text.
  button: { flexShrink: 0 },
  row: { alignItems: 'center', flexDirection: 'row', gap: 8, justifyContent: 'space-between' },
  text: { alignItems: 'flex-start', flex: 1 },
});
