import { CTABlock, isStretched } from '@framework/engagement/blocks/action/CTABlock';
import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { textBoxStyle } from '@framework/engagement/blocks/fields';
import {
  isAsWideAsText,
  isInRow,
  SHRINKING,
  SHRINKING_LAST,
} from '@framework/engagement/blocks/layout/shrinking';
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
    /** The text's `flex`, relative to 1 for the button. */
    textFlex: number,
  },
  memo(function TextWithButton(props) {
    const { containerStyle, contents, titleContainer } = props;
    const share = toNumber(props.textFlex) || 1;
    const textWidth = (100 * share) / (share + 1);
    // A stretched button needs a share of the row that it can fill.
    const hasShare = isStretched(contents?.CTA);
    const isNarrow = hasShare ? isInRow(props) : isAsWideAsText(props);
    const textPlace = !isNarrow && { flexBasis: WORD, flexGrow: 1, maxWidth: `${textWidth}%` as const };
    const row = (
      <View style={[styles.row, !isNarrow && styles.wrapping, isInRow(props) && SHRINKING, containerStyle]}>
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

/** The width of an average word. If the button leaves less than that, the text moves above it. */
const WORD = 60;

/**
 * Empty space before the button, which overlaps the end of the text. Once the text has its minimum width, native layout
 * takes all that the row lacks from the button, and shrinks neither if that exceeds the button's width.
 */
const SPARE = 16;

const styles = StyleSheet.create({
  besideText: { marginLeft: SPARE },
  // A button that is wider than its share shrinks the text.
  button: SHRINKING_LAST,
  overText: { marginLeft: -SPARE, pointerEvents: 'box-none' },
  row: { alignItems: 'center', flexDirection: 'row', gap: 8, justifyContent: 'space-between' },
  text: { ...SHRINKING, alignItems: 'flex-start', minWidth: WORD },
  wrapping: { alignContent: 'stretch', flexWrap: 'wrap' },
});
