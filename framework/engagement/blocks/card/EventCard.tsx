import { CTABlock } from '@framework/engagement/blocks/action/CTABlock';
import { PressableBlocks } from '@framework/engagement/blocks/action/PressableBlocks';
import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { ImageBlock } from '@framework/engagement/blocks/image/ImageBlock';
import { TextBlock } from '@framework/engagement/blocks/text/TextBlock';
import { translate } from '@framework/engagement/feedHandlers';
import { REMAINING_WIDTH } from '@framework/engagement/render/placement';
import { cardFields, useStoryCard } from '@framework/engagement/render/presses';
import { fieldsOf, type ReadFields, readText } from '@framework/guards/readers';
import { readTextStyle } from '@framework/guards/viewProps';
import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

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

/** The paths of the icons, in a 24 × 24 view box. */
const paths = {
  when: 'M3 5.5H21V21H3ZM3 10H21M7.5 3V7M16.5 3V7',
  time: 'M12 3A9 9 0 1 0 12 21 9 9 0 1 0 12 3ZM12 7V12L15.5 14.5',
  where:
    'M12 22C7 16 5 12.8 5 9A7 7 0 0 1 19 9C19 12.8 17 16 12 22ZM12 6.5A2.5 2.5 0 1 0 12 11.5 2.5 2.5 0 1 0 12 6.5Z',
  why: 'M12 3L14.7 9 21 9.7 16.3 14 17.6 20.5 12 17.2 6.4 20.5 7.7 14 3 9.7 9.3 9Z',
} as const;

type IconProps = { name: keyof typeof paths; width: number; height?: number };

/** The icon before a line of an event: its date, time, place, or occasion. */
const EventIcon = ({ name, width, height = width }: IconProps) => (
  <Svg aria-hidden height={height} viewBox="0 0 24 24" width={width}>
    <Path d={paths[name]} fill="none" stroke="#000" strokeLinejoin="round" strokeWidth={1.5} />
  </Svg>
);

const whenFields = { date: readText, time: readText, textDate: readText, textTime: readText };

const formatWhen = ({ date, textDate, textTime, time }: ReadFields<typeof whenFields> = {}): string =>
  [textDate, textTime].filter(Boolean).join('\n') || [date, time].filter(Boolean).join(' | ');

/** The date, place, and occasion of an event. */
export const EventBlock = defineBlock(
  {
    eventInfo: fieldsOf({
      /** `textDate` and `textTime` are written by editors, and override `date` and `time`. */
      when: fieldsOf(whenFields),
      where: readText,
      why: readText,
    }),
    textStyle: readTextStyle,
    titleStyle: readTextStyle,
  },
  memo(function EventBlock({ containerStyle, eventInfo = {}, ...rest }) {
    const { when, where, why } = eventInfo;
    const rows = [
      { title: translate('when'), icon: <EventIcon name="when" width={20} />, text: formatWhen(when) },
      { title: translate('where'), icon: <EventIcon height={22} name="where" width={16} />, text: where },
      { title: translate('why'), icon: <EventIcon height={20} name="why" width={22} />, text: why },
    ];
    return (
      <View style={containerStyle}>
        {rows.map(
          ({ icon, text, title }) =>
            text && (
              <View key={title} style={rowStyles.row}>
                <View style={rowStyles.icon}>{icon}</View>
                <View style={rowStyles.texts}>
                  <TextBlock text={title} textStyle={[rowStyles.title, rest.titleStyle]} />
                  <TextBlock text={text} textStyle={rest.textStyle} />
                </View>
              </View>
            ),
        )}
      </View>
    );
  }),
);

const rowStyles = StyleSheet.create({
  icon: { alignItems: 'center', paddingTop: 2, width: 25 },
  row: { flexDirection: 'row', marginBottom: 20 },
  texts: { ...REMAINING_WIDTH, marginLeft: 20 },
  title: { color: '#000', fontSize: 13, fontWeight: 'bold', marginBottom: 3 },
});
