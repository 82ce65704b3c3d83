import { SizedImage } from '@framework/engagement/blocks/image/SizedImage';
import { Text } from '@platform/media/text';
import { type ColorValue, StyleSheet, View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { type ColorScheme, GREY, type GroupColors } from './colorScheme';
import { type DashboardContents, defaultLabels } from './contents';
import { ItemActions, type ItemHandlers } from './ItemActions';
import type { ItemState } from './progress';

type Props = ItemHandlers & {
  colors: GroupColors;
  contents: DashboardContents;
  colorScheme: ColorScheme;
  minHeight: number;
  state: ItemState;
};

const KINDS_WITH_COUNT = ['visit', 'purchase', 'event'];

/** The card of a to-do on the shopper's dashboard: its title, status and buttons. */
export function ItemCard({ colors, contents, colorScheme, minHeight, state, ...handlers }: Props) {
  const { count, item, status } = state;
  const { fonts } = contents;
  const labels = { ...defaultLabels, ...contents.texts, ...item };
  const isDoneElsewhere = status === 'external' && Boolean(item.canBeDoneElsewhere);
  const isDismissed = status === 'hidden' || (status === 'external' && !isDoneElsewhere);
  const isCounted = status === 'done' && KINDS_WITH_COUNT.includes(item.kind ?? '');
  return (
    <View style={[styles.card, { minHeight }, isDismissed && styles.dismissed]}>
      <View>
        <View style={styles.top}>
          {item.image && (
            <SizedImage
              source={item.image}
              style={[styles.image, status === 'hidden' && { tintColor: GREY }]}
            />
          )}
          {(status === 'done' || status === 'external') && (
            <View style={[styles.chip, { backgroundColor: colors.chip }]}>
              {!isDismissed && (
                <Text style={[styles.small, fonts?.semiBold]}>
                  {isCounted ? `${count} ${labels.doneLabel}` : labels.doneLabel}
                </Text>
              )}
              <CheckMark color={colors.progress} />
            </View>
          )}
        </View>
        <Text numberOfLines={2} style={[styles.title, fonts?.bold]}>
          {item.title}
        </Text>
        {item.urgency && (
          <View style={styles.urgency}>
            <Star color={colors.progress} />
            <Text style={[styles.small, fonts?.italic]}>{item.urgency}</Text>
          </View>
        )}
        <Text style={[styles.small, fonts?.regular]}>
          {isDoneElsewhere ? labels.elsewhereText : item.subtitle}
        </Text>
      </View>
      {!isDoneElsewhere && (
        <ItemActions
          {...handlers}
          fonts={fonts}
          isDismissed={isDismissed}
          item={item}
          colorScheme={colorScheme}
          status={status}
          labels={labels}
        />
      )}
    </View>
  );
}

type IconProps = { color: ColorValue };

const CheckMark = ({ color }: IconProps) => (
  <Svg aria-hidden height={21} viewBox="0 0 21 21" width={21}>
    <Circle cx={10.5} cy={10.5} fill={color} r={8.5} />
    <Path d="M6.8 10.8L9.5 13.4L14.3 8.2" fill="none" stroke="#fff" strokeLinecap="round" strokeWidth={1.8} />
  </Svg>
);

/** The star beside the text of an urgent item. */
const Star = ({ color }: IconProps) => (
  <Svg aria-hidden height={17} viewBox="0 0 24 24" width={15}>
    <Path d="M12 2L15 8.8 22 9.5 16.7 14.4 18.2 21.5 12 17.9 5.8 21.5 7.3 14.4 2 9.5 9 8.8Z" fill={color} />
  </Svg>
);

const styles = StyleSheet.create({
  dismissed: { opacity: 0.5 },
  card: {
    backgroundColor: '#fff',
    borderRadius: 12,
    boxShadow: '0 2px 15px #0000001a',
    flexGrow: 1,
    justifyContent: 'space-between',
    paddingHorizontal: 16,
    paddingVertical: 14,
  },
  chip: {
    alignItems: 'center',
    borderRadius: 20,
    flexDirection: 'row',
    gap: 4,
    height: 25,
    marginLeft: 'auto',
    paddingLeft: 8,
    paddingRight: 2,
  },
  image: { height: 28, width: 28 },
  small: { fontSize: 14 },
  title: { fontSize: 16, marginTop: 8 },
  top: { alignItems: 'center', flexDirection: 'row' },
  urgency: { alignItems: 'center', flexDirection: 'row', gap: 4, marginVertical: 4 },
});
