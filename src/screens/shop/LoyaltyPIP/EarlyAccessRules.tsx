import { StyleSheet, View } from 'react-native';
import { useTierInfo } from '@/backend/loyalty/tiers/useTierInfo';
import { Divider } from '@/components/ui/Divider';
import { Text } from '@/components/ui/Text/Text';
import { formatWithTimezone, useAppTimezone } from '@/core/dates/appTimezone';
import { makeLegible } from '@/core/utilities/colors';
import { i18n, keys } from '@/i18n/i18n';

type Props = { regulations: readonly string[]; expiryDate?: string | null };

/** The rules of a collection with early access for members, and the time when the access ends. */
export function EarlyAccessRules({ expiryDate, regulations }: Props) {
  const { secondaryHexColor, tierColor } = useTierInfo();
  // Both colors are the same until the tier is known, and for tiers with a single color.
  const textColor = makeLegible(secondaryHexColor, tierColor);
  const end = formatWithTimezone(expiryDate, useAppTimezone(), 'MMMM D, h:mm a');
  const { closesAt, earlyAccessRules, regulationLine } = keys.id.loyalty.earlyAccess;
  return (
    <View style={[styles.panel, { backgroundColor: tierColor }]}>
      <View style={styles.header}>
        <Text accessibilityRole="header" color={textColor} type="proxima-bold-2xs">
          {i18n.string(earlyAccessRules)}
        </Text>
        {end && (
          <Text color={textColor} style={styles.end} type="proxima-regular-2xs">
            {`${i18n.string(closesAt)} ${end}`}
          </Text>
        )}
      </View>
      <Divider color={textColor} />
      <View style={styles.rules}>
        {regulations.map((regulation) => (
          <Text
            color={textColor}
            key={regulation}
            lineHeight={16}
            style={styles.rule}
            type="proxima-regular-2xs"
          >
            {i18n.string(regulationLine) + regulation}
          </Text>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { padding: 20, rowGap: 12 },
  header: {
    alignItems: 'center',
    columnGap: 12,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: 6,
  },
  end: { flexShrink: 1 },
  rules: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 6 },
  rule: { width: '47%' },
});
