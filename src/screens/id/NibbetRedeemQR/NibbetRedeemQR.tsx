import type { PropsWithChildren } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { loyaltyTabQuery } from '@/backend/loyalty/queries/loyaltyTab';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { Text } from '@/components/ui/Text/Text';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions';
import { i18n, keys } from '@/i18n/i18n';
import { BackButton } from '@/navigation/BackButton';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { QueryContent } from '@/navigation/page/QueryContent';
import { QRCode } from '@/screens/id/code/QRCode';
import { useRefetchAfterPurchase } from '@/screens/id/code/useRefetchAfterPurchase';
import { MembersOnly } from '@/screens/id/MemberPage/MembersOnly';
import { useDefinedQuery } from '@/state/query/defineQuery';
import { assetsImages } from '@/theme/images/assetsImages';

const strings = keys.id_v2.loyalty.nibbet;

/**
 * The code for a free dessert, to be shown at the dessert bar: the gift card number of the link, or else that of the
 * member's own card.
 */
export default function NibbetRedeemQR({ params: { redeem } }: { params: { redeem?: unknown } }) {
  return (
    <ScreenWrapper scroll={false} wrapInSafeArea>
      <View style={styles.header}>
        <View style={styles.side}>
          <BackButton isOnDark={false} isSlim />
        </View>
        <Image resizeMode="contain" source={assetsImages.logo} style={styles.logo} />
        <View style={styles.side} />
      </View>
      {redeem ? (
        <GiftCardCode number={String(redeem)} />
      ) : (
        <MembersOnly>
          <OwnGiftCardCode />
        </MembersOnly>
      )}
    </ScreenWrapper>
  );
}

function OwnGiftCardCode() {
  const ownNumber = useDefinedQuery(loyaltyTabQuery(), {
    // Without a customer record, the request has failed. A record without a card means that the member has no card.
    select: (response) =>
      response?.customerExtra ? (response.customerExtra.activeGiftCard?.gan ?? '') : null,
  });
  return (
    <QueryContent query={ownNumber}>
      {(number) => (number ? <GiftCardCode number={number} /> : <NoGiftCard />)}
    </QueryContent>
  );
}

function NoGiftCard() {
  const { open } = useNavigator();
  return (
    <DessertPage title={i18n.string(strings.title)}>
      <Text lineHeight={21} textAlign="center" type="georgia-sm">
        {i18n.string(strings.noGiftCard)}
      </Text>
      <CTAButton
        handleOnPress={() => open('/loyalty?initialSection=punchCard')}
        style={styles.button}
        text={i18n.string(strings.punchCard)}
      />
    </DessertPage>
  );
}

function GiftCardCode({ number }: { number: string }) {
  const { screenWidth } = useScreenDimensions();
  useRefetchAfterPurchase();
  const title = i18n.string(strings.redeemNibbet);
  return (
    <DessertPage title={title}>
      <View style={styles.code}>
        <QRCode omitsQuietZone label={title} size={0.6 * screenWidth} value={number} />
      </View>
      <Text letterSpacing={2} style={styles.number} type="georgia-xs">
        {number}
      </Text>
      <Text lineHeight={21} textAlign="center" type="georgia-sm">
        {i18n.string(strings.redeemNibbetNote)}
      </Text>
    </DessertPage>
  );
}

/** A page with the dessert bar's pattern as its background. */
const DessertPage = ({ children, title }: PropsWithChildren<{ title: string }>) => (
  <View style={styles.background}>
    <Image resizeMode="cover" source={assetsImages.nibbetBackground} style={styles.pattern} />
    <ScrollView contentContainerStyle={styles.page}>
      <Text accessibilityRole="header" style={styles.title} textAlign="center" type="georgia-3xl">
        {title}
      </Text>
      {children}
    </ScrollView>
  </View>
);

const styles = StyleSheet.create({
  header: {
    alignItems: 'center',
    flexDirection: 'row',
    height: 64,
    justifyContent: 'space-between',
    paddingHorizontal: 20,
  },
  // Equal sides keep the logo centered.
  side: { alignItems: 'flex-start', width: 40 },
  logo: { height: 31, width: 72 },
  background: { flex: 1 },
  pattern: { ...StyleSheet.absoluteFill, height: '100%', width: '100%' },
  page: { alignItems: 'center', paddingBottom: 48, paddingHorizontal: 28 },
  title: { marginVertical: 48 },
  button: { marginTop: 32 },
  code: { backgroundColor: '#FFFFFF', padding: 50 },
  number: { marginBottom: 48, marginTop: 8, opacity: 0.5 },
});
