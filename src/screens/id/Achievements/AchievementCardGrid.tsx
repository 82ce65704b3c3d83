import { StyleSheet, View } from 'react-native';
import { useShopifyAchievementTranslationsQuery } from '@/backend/loyalty/tiers/queries';
import { useTierTextColor } from '@/backend/loyalty/tiers/useTierTextColor';
import { readMetaobjects } from '@/commerce/storefront/readMetaobjects';
import { useFetchAllPages } from '@/state/query/useFetchAllPages';
import { AchievementCard, type AchievementFields, type CardSpacing } from './AchievementCard';

/** Returns the shop's translated achievement names by handle. */
function useTranslatedNames(): Map<string, string | null | undefined> {
  const list = useShopifyAchievementTranslationsQuery();
  useFetchAllPages(list);
  return new Map(readMetaobjects<'name'>(list.data).map(({ handle, name }) => [handle, name]));
}

type Props = CardSpacing & { achievements: readonly AchievementFields[]; displayMax?: number };

/** Achievements in two columns, all of them or the first `displayMax`. */
export function AchievementCardGrid({ achievements, displayMax, ...spacing }: Props) {
  const names = useTranslatedNames();
  const color = useTierTextColor();
  return (
    <View style={styles.grid}>
      {achievements.slice(0, displayMax || undefined).map((achievement) => (
        <AchievementCard
          achievement={{ ...achievement, name: names.get(achievement.handle ?? '') || achievement.name }}
          color={color}
          key={achievement.id}
          {...spacing}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    marginBottom: -10,
    marginHorizontal: -10,
  },
});
