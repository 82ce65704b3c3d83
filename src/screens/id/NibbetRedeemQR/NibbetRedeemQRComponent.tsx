import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { initialLoyalty2Query } from '@/backend/loyalty/queries/startUp';
import { Text } from '@/components/ui/Text/Text';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';
import { i18n, keys } from '@/i18n/i18n';
import { QueryContent } from '@/navigation/page/QueryContent/QueryContent';
import { QRCode } from '@/screens/id/code/QRCode';
import { MembersOnly } from '@/screens/id/MemberPage/MembersOnly';
import { useDefinedQuery } from '@/state/query/defineQuery';
import { assetsImages } from '@/theme/images/assetsImages';

const { redeemNibbet, redeemNibbetNote } = keys.id_v2.loyalty.nibbet;

/** A gift card's number as a code: the one that is given, or else the member's own. */
export const NibbetRedeemQRComponent = ({ qrString }: { qrString?: string }) =>
  qrString ? (
    <GiftCardCode number={qrString} />
  ) : (
    <MembersOnly>
      <OwnGiftCardCode />
    </MembersOnly>
  );

function OwnGiftCardCode() {
  const ownNumber = useDefinedQuery(initialLoyalty2Query(), {
    select: (start) => start?.customerExtra?.activeGiftCard?.gan ?? null,
  });
  return <QueryContent query={ownNumber}>{(number) => <GiftCardCode number={number} />}</QueryContent>;
}

function GiftCardCode({ number }: { number: string }) {
  const { screenWidth } = useScreenDimensions();
  return (
    <View style={styles.ground}>
      <Image resizeMode="cover" source={assetsImages.nibbetBackground} style={styles.pattern} />
      <ScrollView contentContainerStyle={styles.page}>
        <Text accessibilityRole="header" style={styles.title} textAlign="center" type="georgia-3xl">
          {i18n.string(redeemNibbet)}
        </Text>
        <View style={styles.code}>
          <QRCode isBare label={i18n.string(redeemNibbet)} size={0.6 * screenWidth} value={number} />
        </View>
        <Text letterSpacing={2} style={styles.number} type="georgia-xs">
          {number}
        </Text>
        <Text lineHeight={21} textAlign="center" type="georgia-sm">
          {i18n.string(redeemNibbetNote)}
        </Text>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  ground: { flex: 1 },
  pattern: { ...StyleSheet.absoluteFill, height: '100%', width: '100%' },
  page: { alignItems: 'center', paddingBottom: 48, paddingHorizontal: 28 },
  title: { marginVertical: 48 },
  code: { backgroundColor: '#FFFFFF', padding: 50 },
  number: { marginBottom: 48, marginTop: 8, opacity: 0.5 },
});
