import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { TextBlock } from '@framework/engagement/blocks/text/TextBlock';
import { translate } from '@framework/engagement/feedHandlers';
import { REMAINING_WIDTH } from '@framework/engagement/render/placement';
import { fieldsOf, type ReadFields, readText } from '@framework/guards/readers';
import { readTextStyle } from '@framework/guards/viewProps';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { EventIcon } from './EventIcon';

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
              <View key={title} style={styles.row}>
                <View style={styles.icon}>{icon}</View>
                <View style={styles.texts}>
                  <TextBlock text={title} textStyle={[styles.title, rest.titleStyle]} />
                  <TextBlock text={text} textStyle={rest.textStyle} />
                </View>
              </View>
            ),
        )}
      </View>
    );
  }),
);

const styles = StyleSheet.create({
  icon: { alignItems: 'center', paddingTop: 2, width: 25 },
  row: { flexDirection: 'row', marginBottom: 20 },
  texts: { ...REMAINING_WIDTH, marginLeft: 20 },
  title: { color: '#000', fontSize: 13, fontWeight: 'bold', marginBottom: 3 },
});
