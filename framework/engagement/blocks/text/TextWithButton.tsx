import { CTABlock, isStretched } from '@framework/engagement/blocks/action/CTABlock';
import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { textBoxStyle } from '@framework/engagement/blocks/fields';
import { isAsWideAsText, isInRow, LASTING, YIELDING } from '@framework/engagement/blocks/layout/yielding';
import { toNumber } from '@framework/engagement/render/insets';
import { FILLING, WITHIN_BOX } from '@framework/engagement/render/placement';
import { fieldsOf, number } from '@framework/guards/readers';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { TextBlock } from './TextBlock';

/** A text, and a button at the end of its row. */
export const TextWithButton = defineBlock(
  {
    contents: fieldsOf({ Text: TextBlock.read, CTA: CTABlock.read }),
    titleContainer: textBoxStyle,
    /** The text's share of the row, where the button's is 1. */
    textFlex: number,
  },
  memo(function TextWithButton(props) {
    const { containerStyle, contents, titleContainer } = props;
    const share = toNumber(props.textFlex) || 1;
    const textWidth = (100 * share) / (share + 1);
    // A button with a share of the row needs one that fills its room.
    const hasShare = isStretched(contents?.CTA);
    const isNarrow = hasShare ? isInRow(props) : isAsWideAsText(props);
    const textPlace = !isNarrow && { flexBasis: WORD, flexGrow: 1, maxWidth: `${textWidth}%` as const };
    const row = (
      <View style={[styles.row, !isNarrow && styles.wrapping, isInRow(props) && YIELDING, containerStyle]}>
        <View style={[styles.text, textPlace, titleContainer]}>
          <TextBlock {...contents?.Text} />
        </View>
        <View
          style={[styles.button, isNarrow ? styles.overText : hasShare && { width: `${100 - textWidth}%` }]}
        >
          <View style={isNarrow && styles.besideText}>
            <CTABlock {...contents?.CTA} />
          </View>
        </View>
      </View>
    );
    return isInRow(props) ? row : <View style={isNarrow ? WITHIN_BOX : FILLING}>{row}</View>;
  }),
);

/** The width of a usual word. With less beside the button, the text stands above it. */
const WORD = 60;

/**
 * Empty room before the button, over the end of the text. Once the text has its least width, a phone asks the button for all
 * that the row lacks, and lets neither yield if that is more than the button has.
 */
const SPARE = 16;

const styles = StyleSheet.create({
  besideText: { marginLeft: SPARE },
  // A button that is wider than its share takes the rest from the text.
  button: LASTING,
  overText: { marginLeft: -SPARE, pointerEvents: 'box-none' },
  row: { alignItems: 'center', flexDirection: 'row', gap: 8, justifyContent: 'space-between' },
  text: { ...YIELDING, alignItems: 'flex-start', minWidth: WORD },
  wrapping: { alignContent: 'stretch', flexWrap: 'wrap' },
});
