import { TextBlock } from '@framework/engagement/blocks/text/TextBlock';
import { toText } from '@framework/engagement/render/fillText';
import { getWord } from '@framework/engagement/render/words';
import { memo } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { EventIcon } from './EventIcon';

/** `textDate` and `textTime`, the editors' own words, are shown in place of `date` and `time`. */
type When = { date?: string; time?: string; textDate?: string; textTime?: string };

type Props = {
  eventInfo?: { when?: When; where?: string; why?: string };
  textStyle?: StyleProp<TextStyle>;
  titleStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
};

const tell = ({ date, textDate, textTime, time }: When = {}): string =>
  [textDate, textTime].filter(Boolean).join('\n') || [date, time].filter(Boolean).join(' | ');

/** When, where and why an event is. */
export const EventBlock = memo(function EventBlock({ containerStyle, eventInfo = {}, ...look }: Props) {
  const { when, where, why } = eventInfo;
  const rows = [
    { title: getWord('when'), icon: <EventIcon name="when" width={20} />, text: tell(when) },
    { title: getWord('where'), icon: <EventIcon height={22} name="where" width={16} />, text: where },
    { title: getWord('why'), icon: <EventIcon height={20} name="why" width={22} />, text: why },
  ];
  return (
    <View style={containerStyle}>
      {rows.map(
        ({ icon, text, title }) =>
          toText(text) && (
            <View key={title} style={styles.row}>
              <View style={styles.icon}>{icon}</View>
              <View style={styles.texts}>
                <TextBlock text={title} textStyle={[styles.title, look.titleStyle]} />
                <TextBlock text={text} textStyle={look.textStyle} />
              </View>
            </View>
          ),
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  icon: { alignItems: 'center', paddingTop: 2, width: 25 },
  row: { flexDirection: 'row', marginBottom: 20 },
  texts: { flex: 1, marginLeft: 20 },
  title: { color: '#000', fontSize: 13, fontWeight: 'bold', marginBottom: 3 },
});
