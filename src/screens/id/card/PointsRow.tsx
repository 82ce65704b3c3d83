import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { getLoyaltyTier } from '@/backend/loyalty/tiers/getLoyaltyTier';
import { loyaltyTiersQuery } from '@/backend/loyalty/tiers/queries';
import { useTierTextColor } from '@/backend/loyalty/tiers/useTierTextColor';
import { readMetaobjects } from '@/commerce/storefront/readMetaobjects';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';
import { HIT_SLOP } from '@/core/constants';
import { i18n, keys } from '@/i18n/i18n';
import { QueryContent } from '@/navigation/page/QueryContent';
import type { VoskCustomer } from '@/records/loyalty/records.generated';
import { QuestionIcon } from '@/screens/product/icons/QuestionIcon';
import { useDefinedPagedQuery } from '@/state/query/definePagedQuery';
import { createStyles, useStyles } from '@/theme/styles';
import { PointsError } from './PointsError';

const { loyaltyCard } = keys.id_v2;

type Props = { onPendingPress: () => void; style: StyleProp<ViewStyle> };

/** The member's points, and the points missing for the next tier. */
export const PointsRow = (props: Props) => (
  <QueryContent
    failed={() => <PointsError style={props.style} />}
    loading={<Points {...props} />}
    query={useVoskCustomerQuery()}
  >
    {(customer) => <Points {...props} customer={customer} />}
  </QueryContent>
);

function Points({ customer, onPendingPress, style }: Props & { customer?: VoskCustomer }) {
  const { styles } = useStyles(stylesFactory);
  const { screenWidth } = useScreenDimensions();
  const { data: tiers } = useDefinedPagedQuery(loyaltyTiersQuery());
  const { currentPoints, pointsUntilNextTier } = getLoyaltyTier(customer, readMetaobjects(tiers));
  const hasBalance = currentPoints !== undefined;
  // A dash keeps the next tier's place until it is known.
  const hasNextTier = !customer || !tiers || (pointsUntilNextTier !== undefined && pointsUntilNextTier >= 0);
  return (
    <View style={[styles.row, style, screenWidth < NARROW_WIDTH && styles.narrowRow]}>
      {hasBalance && (
        <View style={styles.section}>
          <Amount value={currentPoints} />
          <BalanceLabel onPendingPress={onPendingPress} pendingPoints={customer?.totalPendingPoints ?? 0} />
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

function BalanceLabel({
  onPendingPress,
  pendingPoints,
}: Pick<Props, 'onPendingPress'> & { pendingPoints: number }) {
  const { styles } = useStyles(stylesFactory);
  const tierColor = useTierTextColor();
  if (pendingPoints <= 0) return <Label text={i18n.string(loyaltyCard.totalLoyaltyPoints)} />;
  return (
    <View style={styles.pending}>
      <Label text={`+ ${i18n.number(pendingPoints)} Pending`} />
      <Pressable
        accessibilityLabel={i18n.string(loyaltyCard.pendingPoints)}
        accessibilityRole="button"
        hitSlop={HIT_SLOP}
        onPress={onPendingPress}
      >
        <QuestionIcon color={tierColor} height={9} width={9} />
      </Pressable>
    </View>
  );
}

/** Below this screen width, labels with their usual letter spacing would wrap. */
const NARROW_WIDTH = 360;

const stylesFactory = createStyles(({ separatorPrimary }) => ({
  // Top-aligned, so that the numbers stay level if one label has two lines.
  row: { alignSelf: 'stretch', flexDirection: 'row', paddingHorizontal: 32, paddingTop: 26 },
  narrowRow: { paddingHorizontal: 20 },
  section: { alignItems: 'center', flex: 1, gap: 8 },
  faint: { opacity: 0.5 },
  divider: { backgroundColor: separatorPrimary, height: 72, marginHorizontal: 16, marginTop: -8, width: 1 },
  pending: { alignItems: 'center', flexDirection: 'row', gap: 6 },
}));
