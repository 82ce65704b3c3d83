import { useState } from 'react';
import { View } from 'react-native';
import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { getLoyaltyTier } from '@/backend/loyalty/tiers/getLoyaltyTier';
import { loyaltyTiersQuery } from '@/backend/loyalty/tiers/queries';
import { useTierTextColor } from '@/backend/loyalty/tiers/useTierTextColor';
import { readMetaobjects } from '@/commerce/storefront/readMetaobjects';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions';
import { HIT_SLOP } from '@/core/constants';
import { i18n, keys } from '@/i18n/i18n';
import { useRetry } from '@/navigation/page/LoadError/useRetry';
import { QueryContent } from '@/navigation/page/QueryContent';
import type { VoskCustomer } from '@/records/loyalty/records.generated';
import { QuestionIcon } from '@/screens/product/icons';
import { useDefinedPagedQuery } from '@/state/query/definePagedQuery';
import { createStyles, useStyles } from '@/theme/styles';
import { LoyaltyPendingPointsModal } from './LoyaltyPendingPointsModal';

const { loyaltyCard } = keys.id_v2;

/** The member's points, and the points missing for the next tier. */
export const PointsRow = () => (
  <QueryContent failed={() => <PointsError />} loading={<Points />} query={useVoskCustomerQuery()}>
    {(membership) => <Points membership={membership} />}
  </QueryContent>
);

function Points({ membership }: { membership?: VoskCustomer }) {
  const { styles } = useStyles(stylesFactory);
  const { screenWidth } = useScreenDimensions();
  const { data: tiers } = useDefinedPagedQuery(loyaltyTiersQuery());
  const { currentPoints, pointsUntilNextTier } = getLoyaltyTier(membership, readMetaobjects(tiers));
  const hasBalance = currentPoints !== undefined;
  // A dash keeps the next tier's place until it is known.
  const hasNextTier =
    !membership || !tiers || (pointsUntilNextTier !== undefined && pointsUntilNextTier >= 0);
  return (
    <View style={[styles.area, styles.row, screenWidth < NARROW_WIDTH && styles.narrowRow]}>
      {hasBalance && (
        <View style={styles.section}>
          <Amount value={currentPoints} />
          <BalanceLabel pendingPoints={membership?.totalPendingPoints ?? 0} />
        </View>
      )}
      {hasBalance && hasNextTier && <View style={styles.divider} />}
      {hasNextTier && (
        <View style={[styles.section, styles.faint]}>
          <Amount value={pointsUntilNextTier} />
          <Label text={i18n.string(loyaltyCard.untilNextTier)} />
        </View>
      )}
    </View>
  );
}

function Amount({ value }: { value?: number }) {
  const { palette } = useStyles(stylesFactory);
  return (
    <Text adjustsFontSizeToFit color={palette.textButtonLabelPrimary} numberOfLines={1} type="georgia-4xl">
      {value === undefined ? '—' : i18n.number(value)}
    </Text>
  );
}

function Label({ text }: { text: string }) {
  const { palette } = useStyles(stylesFactory);
  const { screenWidth } = useScreenDimensions();
  return (
    <Text
      color={palette.textButtonLabelPrimary}
      letterSpacing={screenWidth < NARROW_WIDTH ? 1 : 3.2}
      textAlign="center"
      type="proxima-2xs"
    >
      {text}
    </Text>
  );
}

function BalanceLabel({ pendingPoints }: { pendingPoints: number }) {
  const { styles } = useStyles(stylesFactory);
  const [isExplained, setExplained] = useState(false);
  const tierColor = useTierTextColor();
  if (pendingPoints <= 0) return <Label text={i18n.string(loyaltyCard.totalLoyaltyPoints)} />;
  return (
    <View style={styles.pending}>
      <Label text={`+ ${i18n.number(pendingPoints)} Pending`} />
      <Pressable
        accessibilityLabel={i18n.string(loyaltyCard.pendingPoints)}
        accessibilityRole="button"
        hitSlop={HIT_SLOP}
        onPress={() => setExplained(true)}
      >
        <QuestionIcon color={tierColor} height={9} width={9} />
      </Pressable>
      <LoyaltyPendingPointsModal isOpen={isExplained} setOpen={setExplained} />
    </View>
  );
}

/** Replaces the points if the member's record failed to load. "Retry" also reloads the rest of the screen. */
function PointsError() {
  const { styles } = useStyles(stylesFactory);
  const { isRetrying, retry } = useRetry();
  return (
    <View style={[styles.area, styles.failure]}>
      <Text textAlign="center" type="proxima-regular-xs">
        {i18n.string(keys.errors.networkError)}
      </Text>
      <CTAButton handleOnPress={retry} loading={isRetrying} text={i18n.string(keys.errors.retry)} />
    </View>
  );
}

/** Below this screen width, labels with their usual letter spacing would wrap. */
const NARROW_WIDTH = 360;

const stylesFactory = createStyles(({ separatorPrimary }) => ({
  area: { alignSelf: 'stretch', minHeight: 108, paddingBottom: 12 },
  // Top-aligned, so that the numbers stay level if one label has two lines.
  row: { flexDirection: 'row', paddingHorizontal: 32, paddingTop: 26 },
  narrowRow: { paddingHorizontal: 20 },
  section: { alignItems: 'center', flex: 1, gap: 8 },
  faint: { opacity: 0.5 },
  divider: { backgroundColor: separatorPrimary, height: 72, marginHorizontal: 16, marginTop: -8, width: 1 },
  pending: { alignItems: 'center', flexDirection: 'row', gap: 6 },
  failure: { gap: 8, justifyContent: 'center', paddingHorizontal: 32 },
}));
