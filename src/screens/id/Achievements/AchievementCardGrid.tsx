import { View } from 'react-native';
import { useShopifyAchievementTranslationsQuery } from '@/backend/loyalty/tiers/queries';
import { useTierTextColor } from '@/backend/loyalty/tiers/useTierTextColor';
import { readMetaobjects } from '@/commerce/storefront/readMetaobjects';
import { CircularProgress } from '@/components/ui/CircularProgress/CircularProgress';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import type { Achievement } from '@/records/loyalty/records.generated';
import { formatPoints } from '@/screens/id/history/formatPoints';
import { createStyles, useStyles } from '@/theme/styles';

type AchievementFields = Pick<
  Achievement,
  'achievementProgress' | 'appLink' | 'handle' | 'id' | 'name' | 'points'
>;

/** Returns the shop's translated achievement names by handle. */
function useTranslatedNames(): Map<string, string | null | undefined> {
  const { data } = useShopifyAchievementTranslationsQuery();
  return new Map(readMetaobjects<'name'>(data).map(({ handle, name }) => [handle, name]));
}

type Props = {
  achievements: readonly AchievementFields[];
  /** The margin on each side of a card. */
  cardMarginHorizontal?: number;
};

/** Achievements in two columns. */
export function AchievementCardGrid({ achievements, cardMarginHorizontal = 5 }: Props) {
  const { styles } = useStyles(stylesFactory);
  const names = useTranslatedNames();
  const color = useTierTextColor();
  return (
    <View style={styles.grid}>
      {achievements.map((achievement) => (
        <AchievementCard
          achievement={{ ...achievement, name: names.get(achievement.handle ?? '') || achievement.name }}
          color={color}
          key={achievement.id}
          marginHorizontal={cardMarginHorizontal}
        />
      ))}
    </View>
  );
}

type CardProps = { achievement: AchievementFields; color: string; marginHorizontal: number };

/** An achievement with its points and the member's progress. */
function AchievementCard({ achievement, color, marginHorizontal }: CardProps) {
  const { palette, styles } = useStyles(stylesFactory);
  const { screenWidth } = useScreenDimensions();
  const { open } = useNavigator();
  const { achievementProgress, appLink, name, points } = achievement;
  const width = screenWidth / 2 - 25;
  const ringSize = width * 0.38;
  const ringWidth = ringSize - RING_MARGIN;
  const style = [styles.card, { minHeight: width * 0.56, marginHorizontal, width }];
  const content = (
    <>
      <View style={styles.textContainer}>
        <Text
          adjustsFontSizeToFit
          color={palette.textButtonLabelPrimary}
          lineHeight={12}
          numberOfLines={4}
          // Leaves space for the ring next to the points. Wider text would push it down.
          style={{ width: Math.floor(width - 2 * PADDING - GAP - ringWidth) }}
          type="georgia-2xs"
        >
          {name}
        </Text>
        <Text adjustsFontSizeToFit color={color} numberOfLines={1} type="georgia-lg">
          {typeof points === 'number' && formatPoints(points)}
        </Text>
      </View>
      <View style={{ width: ringWidth }}>
        <CircularProgress
          color={color}
          currentProgress={achievementProgress?.currentProgress ?? 0}
          height={ringSize}
          requiredProgress={achievementProgress?.requiredProgress ?? 0}
          width={ringSize}
        />
      </View>
    </>
  );
  if (!appLink) return <View style={style}>{content}</View>;
  return (
    <Pressable accessibilityRole="button" onPress={() => open(appLink)} style={style}>
      {content}
    </Pressable>
  );
}

const PADDING = 14;
const GAP = 4;
/** The space around the ring's circle that text may use. */
const RING_MARGIN = 10;

const stylesFactory = createStyles(({ black }) => ({
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    marginBottom: -10,
    marginHorizontal: -10,
  },
  card: {
    backgroundColor: black,
    borderRadius: 5,
    boxShadow: '0 2px 5px rgba(0, 0, 0, 0.3)',
    alignContent: 'stretch',
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    marginVertical: 5,
    padding: PADDING,
  },
  textContainer: { flexGrow: 1, justifyContent: 'space-between', marginRight: GAP },
}));
