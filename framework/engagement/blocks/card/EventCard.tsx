import { CTABlock } from '@framework/engagement/blocks/action/CTABlock';
import { PressableBlocks } from '@framework/engagement/blocks/action/PressableBlocks';
import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { ImageBlock } from '@framework/engagement/blocks/image/ImageBlock';
import { TextBlock } from '@framework/engagement/blocks/text/TextBlock';
import { REMAINING_WIDTH } from '@framework/engagement/render/placement';
import { fieldsOf, readText } from '@framework/guards/readers';
import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { EventIcon } from './EventIcon';
import { cardFields, useStoryCard } from './useCard';

/** The card of an event post: title, date, time, and place beside an image. */
export const EventCard = defineBlock(
  {
    ...cardFields,
    contents: fieldsOf({
      Title: TextBlock.read,
      When: fieldsOf({ ...TextBlock.read.fields, textDate: readText, textTime: readText }),
      Where: TextBlock.read,
      CTA: CTABlock.read,
      Image: ImageBlock.read,
    }),
  },
  memo(function EventCard({ contents = {}, ...record }) {
    const { localization, textDate, textTime, ...when } = contents.When ?? {};
    const hasOnlyText = !textDate && !textTime;
    return (
      <PressableBlocks {...useStoryCard(record)}>
        <View style={styles.card}>
          <View style={[record.containerStyle, styles.texts, SPACE_FOR_IMAGE]}>
            {contents.Title && <TextBlock {...contents.Title} />}
            {(hasOnlyText ? contents.When : textDate) && (
              <Row icon={<EventIcon name="when" width={13} />}>
                <TextBlock
                  {...when}
                  {...(hasOnlyText ? { localization } : { text: textDate })}
                  fromComponentRow
                />
              </Row>
            )}
            {textTime && (
              <Row icon={<EventIcon name="time" width={14} />}>
                <TextBlock {...when} fromComponentRow text={textTime} />
              </Row>
            )}
            {contents.Where && (
              <Row icon={<EventIcon height={14} name="where" width={10} />}>
                <TextBlock {...contents.Where} fromComponentRow />
              </Row>
            )}
            {contents.CTA && <CTABlock {...contents.CTA} />}
          </View>
          <View style={styles.image}>
            <ImageBlock {...contents.Image} />
          </View>
        </View>
      </PressableBlocks>
    );
  }),
);

const Row = ({ children, icon }: { children: ReactNode; icon: ReactNode }) => (
  <View style={styles.row}>
    <View style={styles.icon}>{icon}</View>
    {children}
  </View>
);

// Inline, not in `StyleSheet.create`: on the web, a class loses against the "padding" or "margin" set by editors.
const SPACE_FOR_IMAGE = { marginLeft: 50, paddingLeft: 100 };

const styles = StyleSheet.create({
  // Screen readers read the text before the image.
  card: { flexDirection: 'row-reverse' },
  icon: { alignItems: 'center', marginRight: 5, paddingTop: 2, width: 12 },
  // The image overlaps the margin and padding of the text. Its own margins set the card's minimum height.
  image: { marginBottom: 16, marginLeft: 30, marginRight: -150, marginTop: 40, width: 120 },
  row: { flexDirection: 'row', marginVertical: 5 },
  texts: REMAINING_WIDTH,
});
