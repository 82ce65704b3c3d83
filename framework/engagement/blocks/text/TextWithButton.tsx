import { CTABlock, isStretched } from '@framework/engagement/blocks/action/CTABlock';
import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { textBoxStyle } from '@framework/engagement/blocks/fields';
import { toNumber } from '@framework/engagement/render/insets';
import {
  FULL_WIDTH,
  isAsWideAsContent,
  isInRow,
  MAX_PARENT_WIDTH,
  SHRINK_FIRST,
  SHRINK_LAST,
} from '@framework/engagement/render/placement';
import { fieldsOf, readNumber } from '@framework/guards/readers';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { TextBlock } from './TextBlock';

/** A text, and a button at the end of its row. */
export const TextWithButton = defineBlock(
  {
    contents: fieldsOf({ Text: TextBlock.read, CTA: CTABlock.read }),
    titleContainer: textBoxStyle,
    /** The text's `flex`, relative to 1 for the button. */
    textFlex: readNumber,
  },
  memo(function TextWithButton(props) {
    const { containerStyle, contents, titleContainer } = props;
    const textFlex = toNumber(props.textFlex) || 1;
    const textWidth = (100 * textFlex) / (textFlex + 1);
    // A stretched button needs a share of the row that it can fill.
    const isButtonStretched = isStretched(contents?.CTA);
    const fitsContent = isButtonStretched ? isInRow(props) : isAsWideAsContent(props);
    const textLayout = !fitsContent && {
      flexBasis: MIN_TEXT_WIDTH,
      flexGrow: 1,
      maxWidth: `${textWidth}%` as const,
    };
    const row = (
      <View
        style={[styles.row, !fitsContent && styles.wrapping, isInRow(props) && SHRINK_FIRST, containerStyle]}
      >
        <View style={[styles.text, textLayout, titleContainer]}>
          <TextBlock {...contents?.Text} />
        </View>
        <View
          style={[
            styles.button,
            fitsContent ? styles.overText : isButtonStretched && { width: `${100 - textWidth}%` },
          ]}
        >
          <View style={fitsContent && styles.besideText}>
            <CTABlock {...contents?.CTA} />
          </View>
        </View>
      </View>
    );
    return isInRow(props) ? row : <View style={fitsContent ? MAX_PARENT_WIDTH : FULL_WIDTH}>{row}</View>;
  }),
);

/** The width of an average word. If the button leaves less than that, the text moves above it. */
const MIN_TEXT_WIDTH = 60;

/**
 * Widens the button's flex item, over the end of the text. Yoga shrinks neither if the row lacks more than the item's
 * width, and beside a long text it lacks the width of the button and the gap.
 */
const OVERLAP = 16;

const styles = StyleSheet.create({
  besideText: { marginLeft: OVERLAP },
  // A button that is wider than its share shrinks the text.
  button: SHRINK_LAST,
  overText: { marginLeft: -OVERLAP, pointerEvents: 'box-none' },
  row: { alignItems: 'center', flexDirection: 'row', gap: 8, justifyContent: 'space-between' },
  text: { ...SHRINK_FIRST, alignItems: 'flex-start', minWidth: MIN_TEXT_WIDTH },
  wrapping: { alignContent: 'stretch', flexWrap: 'wrap' },
});

/** A text with a button below it and an optional short text above it. */
export const TextBannerBlock = defineBlock(
  {
    contents: fieldsOf({ Eyebrow: TextBlock.read, Text: TextBlock.read, CTA: CTABlock.read }),
  },
  memo(function TextBannerBlock({ containerStyle, contents = {} }) {
    const { CTA, Eyebrow, Text } = contents;
    return (
      <View style={containerStyle}>
        {Eyebrow?.enabled && <TextBlock {...Eyebrow} />}
        <TextBlock {...Text} />
        <CTABlock {...CTA} />
      </View>
    );
  }),
);
