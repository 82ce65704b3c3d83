import { CTABlock, isStretched } from '@framework/engagement/blocks/action/CTABlock';
import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { wordsBoxStyle } from '@framework/engagement/blocks/fields';
import { toNumber } from '@framework/engagement/render/insets';
import { FILLING, REST_OF_ROW } from '@framework/engagement/render/placement';
import { fieldsOf, number } from '@framework/guards/readers';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { TextBlock } from './TextBlock';

/** A text, and a button at the end of its row. */
export const TextWithButton = defineBlock(
  {
    contents: fieldsOf({ Text: TextBlock.read, CTA: CTABlock.read }),
    titleContainer: wordsBoxStyle,
    /** The text's share of the row, where the button's is 1. */
    textFlex: number,
  },
  memo(function TextWithButton(props) {
    const { containerStyle, contents, titleContainer } = props;
    const share = toNumber(props.textFlex) || 1;
    const textWidth = (100 * share) / (share + 1);
    return (
      <View style={FILLING}>
        <View style={[styles.row, containerStyle]}>
          <View style={[styles.text, { maxWidth: `${textWidth}%` }, titleContainer]}>
            <TextBlock {...contents?.Text} />
          </View>
          <View style={[styles.button, isStretched(contents?.CTA) && { width: `${100 - textWidth}%` }]}>
            <CTABlock {...contents?.CTA} />
          </View>
        </View>
      </View>
    );
  }),
);

const styles = StyleSheet.create({
  // A button that is wider than its share takes the rest from the text.
  button: { flexShrink: 0 },
  row: { alignItems: 'center', flexDirection: 'row', gap: 8, justifyContent: 'space-between' },
  text: { ...REST_OF_ROW, alignItems: 'flex-start' },
});
