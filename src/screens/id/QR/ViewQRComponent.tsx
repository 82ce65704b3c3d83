import { ScrollView, View } from 'react-native';
import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { useTierInfo } from '@/backend/loyalty/tiers/useTierInfo';
import { CorlaFastImage } from '@/components/ui/CorlaFastImage/CorlaFastImage';
import { LoadingScreen } from '@/components/ui/LoadingScreen';
import { Text } from '@/components/ui/Text/Text';
import { cleanText } from '@/core/utilities/text';
import { validateURL } from '@/core/utilities/urls';
import { i18n, keys } from '@/i18n/i18n';
import { QueryContent } from '@/navigation/page/QueryContent';
import { useQRData } from '@/screens/id/code/memberCode';
import { QRCode } from '@/screens/id/code/QRCode';
import { useRefetchAfterPurchase } from '@/screens/id/code/useRefetchAfterPurchase';
import { createStyles, useStyles } from '@/theme/styles';
import { ThemeProvider } from '@/theme/ThemeProvider';

/** The member's code, scanned by store staff. */
export function ViewQRComponent() {
  const membership = useVoskCustomerQuery();
  return <QueryContent query={membership}>{() => <MemberCode />}</QueryContent>;
}

function MemberCode() {
  const { palette, styles } = useStyles(stylesFactory);
  const { currentTier } = useTierInfo();
  const { encryptedBaseQRData } = useQRData();
  useRefetchAfterPurchase();
  if (!encryptedBaseQRData) return <LoadingScreen />;
  const title = i18n.string(keys.id.user.yourQrCode);
  return (
    <View
      style={[styles.background, { backgroundColor: currentTier?.hex_color ?? palette.drawingBackground }]}
    >
      <ThemeProvider themeName="dark">
        <TierBanner logo={validateURL(currentTier?.logo_url)} name={currentTier?.name} />
      </ThemeProvider>
      <ScrollView contentContainerStyle={styles.page}>
        <View style={styles.card}>
          <Text accessibilityRole="header" textAlign="center" type="georgia-2xl">
            {title}
          </Text>
          <QRCode omitsQuietZone label={title} size={CODE_SIZE} value={encryptedBaseQRData} />
          <Text lineHeight={20} style={styles.note} textAlign="center" type="georgia-xs">
            {i18n.string(keys.id.user.qrDescription)}
          </Text>
        </View>
      </ScrollView>
    </View>
  );
}

function TierBanner({ logo, name }: { logo?: string; name?: string | null }) {
  const { styles } = useStyles(stylesFactory);
  return (
    <View style={styles.banner}>
      {logo && <CorlaFastImage resizeMode="contain" source={{ uri: logo }} style={styles.logo} />}
      <Text type="proxima-xs">{name ? cleanText(name) : '—'}</Text>
    </View>
  );
}

const CODE_SIZE = 250;

const stylesFactory = createStyles(({ systemBackgroundPrimary, white }) => ({
  background: { flex: 1 },
  banner: {
    alignItems: 'center',
    backgroundColor: systemBackgroundPrimary,
    flexDirection: 'row',
    gap: 8,
    justifyContent: 'center',
    minHeight: 44,
    paddingHorizontal: 20,
  },
  logo: { height: 20, width: 20 },
  page: { alignItems: 'center', flexGrow: 1, justifyContent: 'center', paddingVertical: 20 },
  // Scanners need the white margin around the code.
  card: { alignItems: 'center', backgroundColor: white, gap: 20, paddingHorizontal: 20, paddingVertical: 28 },
  note: { width: CODE_SIZE },
}));
