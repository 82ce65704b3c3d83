import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { blocks } from '@framework/engagement/blocks/fields';
import { overlayBlocks } from '@framework/engagement/blocks/image/TextOverlay';
import { CardContext } from '@framework/engagement/render/contexts';
import { toText } from '@framework/engagement/render/fillText';
import { FILLING, WITHIN_BOX } from '@framework/engagement/render/placement';
import { renderBlock } from '@framework/engagement/render/renderBlock';
import { translate } from '@framework/engagement/render/translations';
import { listRecords } from '@framework/engagement/service/listRecords';
import { fieldsOf, numberOrText, text } from '@framework/guards/readers';
import { boxStyle, textStyle } from '@framework/guards/viewProps';
import { useLead } from '@framework/time/now';
import { InViewContext } from '@framework/ui-kit/state/InViewContext';
import { useWait, useWaits, Waits } from '@platform/layout/waits';
import { Text } from '@platform/media/text';
import {
  type ComponentProps,
  Fragment,
  memo,
  type PropsWithChildren,
  type ReactNode,
  use,
  useEffect,
  useState,
} from 'react';
import { AppState, StyleSheet, View } from 'react-native';
import { getTimeLeft, getTimeToChange, NO_TIME } from './timeLeft';

const UNITS = ['days', 'hours', 'minutes'] as const;

/** The days, hours and minutes until something begins, and then the block that it leads to. */
export const InteractiveCountdown = defineBlock(
  {
    /** A date as text, or a time in milliseconds. */
    endDate: numberOrText,
    title: fieldsOf({ value: text }),
    /** The first of these blocks replaces the countdown when it is over. */
    items: blocks,
    containerStyle: boxStyle,
    styles: fieldsOf({
      container: boxStyle,
      titleContainer: boxStyle,
      title: textStyle,
      blockAndTimeRow: boxStyle,
      numberBlock: boxStyle,
      timeSwatch: textStyle,
      dateLabel: textStyle,
      digitSeparator: textStyle,
    }),
  },
  memo(function InteractiveCountdown(props) {
    // By a wrong clock it may be over too early, for good.
    return <Countdown key={useLead()} {...props} />;
  }),
);

type Props = ComponentProps<typeof InteractiveCountdown>;

function Countdown(props: Props) {
  const { containerStyle, endDate, items } = props;
  const { isOver, timeLeft } = useCountdown(endDate);
  const [next] = listRecords(items);
  const replacement = isOver && next && renderBlock(overlayBlocks, next);
  const clock = <Clock {...props} timeLeft={timeLeft} />;
  return (
    <View style={[WITHIN_BOX, containerStyle]}>
      {replacement ? <Successor before={clock}>{replacement}</Successor> : clock}
    </View>
  );
}

/** Takes the place of what was there before once everything in it has loaded, so that the place is never empty. */
function Successor({ before, children }: PropsWithChildren<{ before: ReactNode }>) {
  const { hasLoaded, wait } = useWaits();
  const [isReady, setReady] = useState(false);
  if (hasLoaded && !isReady) setReady(true);
  useWait({ isLoading: !isReady });
  return (
    <>
      {!isReady && before}
      <View style={!isReady && styles.coming}>
        <Waits value={wait}>{children}</Waits>
      </View>
    </>
  );
}

type ClockProps = Pick<Props, 'styles' | 'title'> & { timeLeft: string };

function Clock({ styles: look = {}, timeLeft, title }: ClockProps) {
  const counts = timeLeft.split(':');
  const units = UNITS.map(translate);
  const heading = toText(title?.value);
  // A link is one stop of a screen reader, with all that is in it.
  const { isLink } = use(CardContext);
  return (
    <View style={[styles.card, look.container]}>
      {heading && (
        <View style={[styles.titleBox, look.titleContainer]}>
          <Text style={[styles.title, look.title]}>{heading}</Text>
        </View>
      )}
      <View
        accessible={!isLink}
        aria-label={counts.map((count, place) => `${Number(count)} ${units[place]}`).join(', ')}
        role="timer"
        style={[styles.row, look.blockAndTimeRow]}
      >
        {counts.map((count, place) => (
          <Fragment key={UNITS[place]}>
            {place > 0 && <Text style={[styles.separator, look.digitSeparator]}>:</Text>}
            <View style={styles.unitBox}>
              <View style={styles.digits}>
                {[...count].map((digit, index) => (
                  // biome-ignore lint/suspicious/noArrayIndexKey: a digit is known by its place.
                  <View key={index} style={[styles.digitBox, look.numberBlock]}>
                    <Text style={[styles.digit, look.timeSwatch]}>{digit}</Text>
                  </View>
                ))}
              </View>
              <Text style={[styles.unit, look.dateLabel]}>{units[place]}</Text>
            </View>
          </Fragment>
        ))}
      </View>
    </View>
  );
}

/**
 * Counts down to `endDate`, and wakes only when the digits change, and while the countdown can be seen. One that is over
 * stays over, even if `endDate` changes.
 */
function useCountdown(endDate?: number | string) {
  const [timeLeft, setTimeLeft] = useState(() => getTimeLeft(endDate));
  const [isOver, setOver] = useState(timeLeft === NO_TIME);
  const isInSight = use(InViewContext);
  useEffect(() => {
    if (!isInSight) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const count = () => {
      clearTimeout(timer);
      const left = getTimeLeft(endDate);
      setTimeLeft(left);
      if (left === NO_TIME) setOver(true);
      else timer = setTimeout(count, getTimeToChange(endDate));
    };
    count();
    // Timers stand still while the phone sleeps.
    const returning = AppState.addEventListener('change', count);
    return () => {
      returning.remove();
      clearTimeout(timer);
    };
  }, [endDate, isInSight]);
  return { isOver, timeLeft };
}

const styles = StyleSheet.create({
  coming: { display: 'none' },
  card: {
    ...FILLING,
    alignItems: 'center',
    alignSelf: 'center',
    backgroundColor: '#fff',
    borderColor: '#ddd',
    borderRadius: 8,
    borderWidth: 1,
    maxWidth: '90%',
    paddingHorizontal: 8,
    paddingVertical: 16,
    zIndex: 2,
  },
  digit: { color: '#000' },
  digitBox: {
    alignItems: 'center',
    backgroundColor: '#f2f2f2',
    flexShrink: 1,
    justifyContent: 'center',
    minHeight: 30,
    width: 30,
  },
  digits: { flexDirection: 'row', gap: 2 },
  row: { ...WITHIN_BOX, flexDirection: 'row' },
  separator: { lineHeight: 30, marginHorizontal: 2 },
  title: { color: '#262727', fontSize: 16, textAlign: 'center' },
  titleBox: { marginBottom: 16 },
  unit: { fontSize: 8, letterSpacing: 0.08, marginTop: 4 },
  unitBox: { flexShrink: 1 },
});
