import { content } from '@framework/env/env';
import { skipToken, useQuery } from '@tanstack/react-query';
import { use } from 'react';
import { View } from 'react-native';
import { canReadFeature, getSpecialFeature } from '@/backend/loyalty/discounts/specialFeatures';
import { initialAccessOffersQuery, loyaltyTabQuery } from '@/backend/loyalty/queries/loyaltyTab';
import { useTierInfo } from '@/backend/loyalty/tiers/useTierInfo';
import { useTierTextColor } from '@/backend/loyalty/tiers/useTierTextColor';
import { RightCaretIcon } from '@/components/ui/CaretIcons';
import { Loading } from '@/components/ui/Loading';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { REGION } from '@/core/enums/regions';
import { useLocale } from '@/core/locale/useLocale';
import { logError } from '@/core/logging/console';
import { i18n, keys } from '@/i18n/i18n';
import { showModal } from '@/navigation/modals/showModal';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { ID_SCREEN, ID_TAB, IDContext } from '@/screens/id/AccountHome/IDContext';
import { InfoIcon } from '@/screens/id/icons';
import { LoyaltyInfoModal } from '@/screens/web/CorlaWebView/CorlaWebViewModal';
import { useDefinedQuery } from '@/state/query/defineQuery';
import { createStyles, useStyles } from '@/theme/styles';
import { findRulesStoryId } from './rulesStory';

const strings = keys.id_v2.loyalty.index;

/** The menu at the top of the Loyalty tab. */
export function LoyaltyIndex() {
  const { styles } = useStyles(stylesFactory);
  const { setActiveScreen, setSelectedIDTab } = use(IDContext);
  const { push } = useNavigator();
  const { region = REGION.WW } = useLocale() ?? {};
  // The black tier has no rules.
  const rulesStoryId = findRulesStoryId(content.rulesStories, useTierInfo(), region);
  const { data: offers, isFetched, isLoading } = useDefinedQuery(initialAccessOffersQuery());
  const { data: loyaltyData } = useDefinedQuery(loyaltyTabQuery());
  // Read from the cache only. No screen loads the shop's own list of orders yet.
  const { data: orders } = useQuery<{ orderId: string }[]>({
    queryKey: ['shopify', 'orders'],
    queryFn: skipToken,
  });
  // During a retry the rows stay visible.
  if (isLoading && !isFetched) return <Loading containerProps={styles.loading} />;

  const orderId = orders?.[0]?.orderId;
  const hasFriendsAndFamily = canReadFeature(
    getSpecialFeature({ specialFeatures: loyaltyData?.customerExtra }, 'BUDDY').scope,
  );
  return (
    <View style={styles.list}>
      {Boolean(offers?.exclusiveAccessOffers?.edges?.length) && (
        <IndexRow
          handleOnPress={() => setActiveScreen(ID_SCREEN.exclusiveaccess)}
          subtitle={i18n.string(strings.shopExclusiveProduct)}
          title={i18n.string(strings.tierExclusives)}
        />
      )}
      <IndexRow
        handleOnPress={() => setSelectedIDTab(ID_TAB.history, ['Order'])}
        subtitle={
          orderId ? i18n.string(strings.latestOrder, { orderId }) : i18n.string(strings.viewOrdersHere)
        }
        title={i18n.string(strings.orderHistory)}
      />
      <IndexRow
        handleOnPress={() => void showModal(LoyaltyInfoModal).catch(logError)}
        renderInfoIcon
        subtitle={i18n.string(strings.learnMoreHere)}
        title={i18n.string(strings.loyaltyOverview)}
      />
      {rulesStoryId && (
        <IndexRow
          handleOnPress={() => push(`/id/discover/${rulesStoryId}`)}
          renderInfoIcon
          subtitle={i18n.string(strings.viewTierRulesHere)}
          title={i18n.string(strings.rules)}
        />
      )}
      <IndexRow
        handleOnPress={() => push('/id/myicons')}
        subtitle={i18n.string(strings.viewCollectedIcons)}
        title={i18n.string(strings.appIcons)}
      />
      {hasFriendsAndFamily && (
        <IndexRow
          handleOnPress={() => push('/account/friendsAndFamily')}
          subtitle={i18n.string(strings.manageAssociatedAccounts)}
          title={i18n.string(strings.manageFriendsAndFamily)}
        />
      )}
    </View>
  );
}

type RowProps = { title: string; subtitle: string; handleOnPress: () => void; renderInfoIcon?: boolean };

/** A row in the menu of the Loyalty tab. */
function IndexRow({ handleOnPress, renderInfoIcon = false, subtitle, title }: RowProps) {
  const { palette, styles } = useStyles(stylesFactory);
  const tierColor = useTierTextColor();
  const textColor = palette.textButtonLabelPrimary;
  return (
    <Pressable
      accessibilityLabel={title}
      accessibilityRole="button"
      details={[subtitle]}
      onPress={handleOnPress}
      style={styles.row}
    >
      <View style={styles.textContainer}>
        <View style={styles.title}>
          <Text
            adjustsFontSizeToFit
            color={textColor}
            numberOfLines={3}
            style={styles.name}
            type="georgia-sm"
          >
            {title}
          </Text>
          {renderInfoIcon && <InfoIcon color={textColor} height={11} width={11} />}
        </View>
        <Text color={tierColor} letterSpacing={1} textTransform="uppercase" type="proxima-2xs">
          {subtitle}
        </Text>
      </View>
      <View style={[styles.circle, { borderColor: tierColor }]}>
        <RightCaretIcon color={tierColor} height={10} width={10} />
      </View>
    </Pressable>
  );
}

const stylesFactory = createStyles(({ black }) => ({
  // The height of most members' rows, so that the sections below don't move.
  loading: { height: 342, justifyContent: 'center' },
  list: { gap: 8, marginBottom: 20 },
  row: {
    alignItems: 'center',
    backgroundColor: black,
    borderRadius: 6,
    flexDirection: 'row',
    gap: 12,
    justifyContent: 'space-between',
    minHeight: 58,
    paddingHorizontal: 16,
    paddingVertical: 12,
  },
  textContainer: { flex: 1, gap: 4 },
  title: { alignItems: 'center', flexDirection: 'row', gap: 6 },
  name: { flexShrink: 1 },
  circle: {
    alignItems: 'center',
    borderRadius: 10,
    borderWidth: 1,
    height: 20,
    justifyContent: 'center',
    width: 20,
  },
}));
