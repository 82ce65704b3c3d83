import { PressableBlocks } from '@framework/engagement/blocks/action/PressableBlocks';
import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { textBoxStyle } from '@framework/engagement/blocks/fields';
import {
  FULL_WIDTH,
  isAsWideAsContent,
  MAX_PARENT_WIDTH,
  REMAINING_WIDTH,
  SHRINK_FIRST,
} from '@framework/engagement/render/placement';
import { useConditionalAction, useHasTarget } from '@framework/engagement/render/presses';
import { fieldsOf, readNumber } from '@framework/guards/readers';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { TextBlock } from './TextBlock';

/** A title, and a link at the end of its row. */
export const TitleWithLink = defineBlock(
  {
    contents: fieldsOf({ Text: TextBlock.read, TextLink: TextBlock.read }),
    titleContainer: textBoxStyle,
    activeOpacity: readNumber,
  },
  memo(function TitleWithLink(props) {
    const { cid, containerStyle, contents = {}, feedType, reportsClicks, titleContainer } = props;
    const { Text, TextLink } = contents;
    const press = useConditionalAction();
    const opensCard = useHasTarget(undefined);
    const isNarrow = isAsWideAsContent(props);
    return (
      <View style={[MAX_PARENT_WIDTH, isNarrow && SHRINK_FIRST, containerStyle]}>
        <View style={[styles.row, !isNarrow && FULL_WIDTH]}>
          <View style={[styles.title, titleContainer]}>
            <TextBlock {...Text} />
          </View>
          {TextLink?.enabled && (
            <View style={[styles.link, isNarrow ? REMAINING_WIDTH : styles.half]}>
              <PressableBlocks
                activeOpacity={props.activeOpacity || 1}
                // A text with its own link handles the press itself.
                hasTarget={opensCard && !TextLink.link}
                press={() => press({ link: TextLink.link, feedType, componentId: cid, reportsClicks })}
              >
                <TextBlock {...TextLink} />
              </PressableBlocks>
            </View>
          )}
        </View>
      </View>
    );
  }),
);

const styles = StyleSheet.create({
  half: { maxWidth: '50%' },
  link: { alignItems: 'flex-end', flexGrow: 1 },
  row: { alignItems: 'center', flexDirection: 'row', gap: 8 },
  title: { ...REMAINING_WIDTH, alignItems: 'flex-start', flexGrow: 3 },
});
