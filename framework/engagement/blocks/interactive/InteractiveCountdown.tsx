import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { blocks } from '@framework/engagement/blocks/fields';
import { overlayBlocks } from '@framework/engagement/blocks/image/TextOverlay';
import { translate } from '@framework/engagement/feedHandlers';
import { CardContext } from '@framework/engagement/render/contexts';
import { FULL_WIDTH, MAX_PARENT_WIDTH } from '@framework/engagement/render/placement';
import { renderBlock } from '@framework/engagement/render/renderBlock';
import { fieldsOf, readNumberOrText, readText } from '@framework/guards/readers';
import { readBoxStyle, readTextStyle } from '@framework/guards/viewProps';
import { useClockOffset } from '@framework/time/now';
import { InViewContext } from '@framework/ui-kit/state/InViewContext';
import { LoadingContext, useDescendantsLoading, useReportLoading } from '@platform/layout/loadingContext';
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

/** Counts down the days, hours, and minutes to an event, and is then replaced by another block. */
export const InteractiveCountdown = defineBlock(
  {
    /** A date string, or a timestamp in milliseconds. */
    endDate: readNumberOrText,
    title: fieldsOf({ value: readText }),
    /** The first of these blocks replaces the countdown when it is over. */
    items: blocks,
    containerStyle: readBoxStyle,
    styles: fieldsOf({
      container: readBoxStyle,
      titleContainer: readBoxStyle,
      title: readTextStyle,
      blockAndTimeRow: readBoxStyle,
      numberBlock: readBoxStyle,
      timeSwatch: readTextStyle,
      dateLabel: readTextStyle,
      digitSeparator: readTextStyle,
    }),
  },
  memo(function InteractiveCountdown(props) {
    // A wrong device clock could end the countdown too early. The key restarts it when the clock is corrected.
    return <Countdown key={useClockOffset()} {...props} />;
  }),
);

type Props = ComponentProps<typeof InteractiveCountdown>;

function Countdown(props: Props) {
  const { containerStyle, endDate, items: [next] = [] } = props;
  const { isOver, timeLeft } = useCountdown(endDate);
  const replacement = isOver && next && renderBlock(overlayBlocks, next);
  const clock = <Clock {...props} timeLeft={timeLeft} />;
  return (
    <View style={[MAX_PARENT_WIDTH, containerStyle]}>
      {replacement ? <Replacement fallback={clock}>{replacement}</Replacement> : clock}
    </View>
  );
}

/** Renders `fallback` until all of its children have loaded. */
function Replacement({ fallback, children }: PropsWithChildren<{ fallback: ReactNode }>) {
  const { hasLoaded, registerLoading } = useDescendantsLoading();
  const [isReady, setReady] = useState(false);
  if (hasLoaded && !isReady) setReady(true);
  useReportLoading({ isLoading: !isReady });
  return (
    <>
      {!isReady && fallback}
      <View style={!isReady && styles.hidden}>
        <LoadingContext value={registerLoading}>{children}</LoadingContext>
      </View>
    </>
  );
}

type ClockProps = Pick<Props, 'styles' | 'title'> & { timeLeft: string };

function Clock({ styles: customStyles = {}, timeLeft, title }: ClockProps) {
  const counts = timeLeft.split(':');
  const units = UNITS.map(translate);
  const heading = title?.value;
  // Screen readers treat a link and its content as one element.
  const { isLink } = use(CardContext);
  return (
    <View style={[styles.card, customStyles.container]}>
      {heading && (
        <View style={[styles.titleBox, customStyles.titleContainer]}>
          <Text style={[styles.title, customStyles.title]}>{heading}</Text>
        </View>
      )}
      <View
        accessible={!isLink}
        aria-label={counts.map((count, index) => `${Number(count)} ${units[index]}`).join(', ')}
        role="timer"
        style={[styles.row, customStyles.blockAndTimeRow]}
      >
        {counts.map((count, unitIndex) => (
          <Fragment key={UNITS[unitIndex]}>
            {unitIndex > 0 && <Text style={[styles.separator, customStyles.digitSeparator]}>:</Text>}
            <View style={styles.unitBox}>
              <View style={styles.digits}>
                {[...count].map((digit, index) => (
                  // biome-ignore lint/suspicious/noArrayIndexKey: digits are identified by their position.
                  <View key={index} style={[styles.digitBox, customStyles.numberBlock]}>
                    <Text style={[styles.digit, customStyles.timeSwatch]}>{digit}</Text>
                  </View>
                ))}
              </View>
              <Text style={[styles.unit, customStyles.dateLabel]}>{units[unitIndex]}</Text>
            </View>
          </Fragment>
        ))}
      </View>
    </View>
  );
}

/**
 * Counts down to `endDate`. Updates only when the digits change and the countdown is visible. Once over, it stays over,
 * even if `endDate` changes.
 */
function useCountdown(endDate?: number | string) {
  const [timeLeft, setTimeLeft] = useState(() => getTimeLeft(endDate));
  const [isOver, setOver] = useState(timeLeft === NO_TIME);
  const isInView = use(InViewContext);
  useEffect(() => {
    if (!isInView) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const update = () => {
      clearTimeout(timer);
      const newTimeLeft = getTimeLeft(endDate);
      setTimeLeft(newTimeLeft);
      if (newTimeLeft === NO_TIME) setOver(true);
      else timer = setTimeout(update, getTimeToChange(endDate));
    };
    update();
    // Timers are suspended while the phone sleeps.
    const subscription = AppState.addEventListener('change', update);
    return () => {
      subscription.remove();
      clearTimeout(timer);
    };
  }, [endDate, isInView]);
  return { isOver, timeLeft };
}

const styles = StyleSheet.create({
  hidden: { display: 'none' },
  card: {
    ...FULL_WIDTH,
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
  row: { ...MAX_PARENT_WIDTH, flexDirection: 'row' },
  separator: { lineHeight: 30, marginHorizontal: 2 },
  title: { color: '#262727', fontSize: 16, textAlign: 'center' },
  titleBox: { marginBottom: 16 },
  unit: { fontSize: 8, letterSpacing: 0.08, marginTop: 4 },
  unitBox: { flexShrink: 1 },
});
