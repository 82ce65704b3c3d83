import { CTABlock, type CTARecord } from '@framework/engagement/blocks/action/CTABlock';
import { ImageBlock, type ImageRecord } from '@framework/engagement/blocks/image/ImageBlock';
import { TextBlock, type TextRecord } from '@framework/engagement/blocks/text/TextBlock';
import { toText } from '@framework/engagement/render/fillText';
import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CardRecord } from './CardRecord';
import { EventIcon } from './EventIcon';
import { PressableCard } from './PressableCard';
import { useStoryCard } from './useStoryCard';

type Props = CardRecord & {
  contents?: {
    Title?: TextRecord;
    When?: TextRecord & { textDate?: string; textTime?: string };
    Where?: TextRecord;
    CTA?: CTARecord;
    Image?: ImageRecord;
  };
};

/** The card of a post about an event: title, day, time and place beside a picture. */
export const EventCard = memo(function EventCard({ contents = {}, ...record }: Props) {
  const { textDate: date, textTime: time, ...when } = contents.When ?? {};
  const [textDate, textTime] = [date, time].map(toText);
  const isBare = !textDate && !textTime;
  return (
    <PressableCard {...useStoryCard(record)}>
      <View style={[record.containerStyle, ROOM_FOR_PICTURE]}>
        <TextBlock {...contents.Title} />
        {(isBare || textDate) && (
          <Row icon={<EventIcon name="when" width={13} />}>
            <TextBlock {...when} {...(textDate && { text: textDate })} fromComponentRow />
          </Row>
        )}
        {textTime && (
          <Row icon={<EventIcon name="time" width={14} />}>
            <TextBlock {...when} fromComponentRow text={textTime} />
          </Row>
        )}
        <Row icon={<EventIcon height={14} name="where" width={10} />}>
          <TextBlock {...contents.Where} fromComponentRow />
        </Row>
        <CTABlock {...contents.CTA} />
      </View>
      <View style={styles.picture}>
        <ImageBlock {...contents.Image} />
      </View>
    </PressableCard>
  );
});

const Row = ({ children, icon }: { children: ReactNode; icon: ReactNode }) => (
  <View style={styles.row}>
    <View style={styles.icon}>{icon}</View>
    {children}
  </View>
);

// Inline, not in `StyleSheet.create`: a class loses against the "padding" or "margin" that editors write.
const ROOM_FOR_PICTURE = { marginLeft: 50, paddingLeft: 100 };

const styles = StyleSheet.create({
  icon: { alignItems: 'center', marginRight: 5, paddingTop: 2, width: 12 },
  picture: { left: 30, position: 'absolute', top: 40 },
  row: { flexDirection: 'row', marginVertical: 5 },
});
