import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { loyaltyTabQuery } from '@/backend/loyalty/queries/loyaltyTab';
import { useTierInfo } from '@/backend/loyalty/tiers/useTierInfo';
import { CorlaFastImage } from '@/components/ui/CorlaFastImage/CorlaFastImage';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { HIT_SLOP } from '@/core/constants';
import { logError } from '@/core/logging/console';
import { i18n, keys } from '@/i18n/i18n';
import { showModal } from '@/navigation/modals/showModal';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { InfoIcon, QRCodeIcon, ScanQRIcon } from '@/screens/id/icons';
import { CorlaWebViewModal } from '@/screens/web/CorlaWebView/CorlaWebViewModal';
import { useDefinedQuery } from '@/state/query/defineQuery';
import { assetsImages } from '@/theme/images/assetsImages';
import { createStyles, useStyles } from '@/theme/styles';
import { ThemeProvider } from '@/theme/ThemeProvider';
import { StampRow } from './StampRow';

const strings = keys.id_v2.loyalty.nibbet;

/** In the feed, the card has no shadow, and its explanation opens as a screen instead of a modal. */
type Props = { inFeed?: boolean };

/** The punch card with the stamps for a free dessert, in the design of the member's tier on a light background. */
export function NibbetPunchCard({ inFeed = false }: Props) {
  const { styles } = useStyles(stylesFactory, 'light');
  const { nibbetCardConfig: cardConfig } = useTierInfo();
  const { data } = useDefinedQuery(loyaltyTabQuery());
  const { push } = useNavigator();
  const punchCard = data?.customerExtra?.activePunchCard;
  const giftCardNumber = data?.customerExtra?.activeGiftCard?.gan;

  const learnMore = () => {
    if (inFeed) push('/nibbet-rewards');
    else showModal(CorlaWebViewModal, { type: 'nibbet-rewards' }).catch(logError);
  };
  return (
    <ThemeProvider themeName="light">
      <View style={[styles.card, !inFeed && styles.shadow]}>
        <View style={styles.background}>
          <CorlaFastImage
            resizeMode="cover"
            source={
              cardConfig?.background_card_url
                ? { uri: cardConfig.background_card_url }
                : assetsImages.nibbetBackground
            }
            style={StyleSheet.absoluteFill}
          />
        </View>
        <View style={styles.content}>
          <View style={styles.row}>
            <CorlaFastImage
              resizeMode="contain"
              source={cardConfig?.logo_card_url ? { uri: cardConfig.logo_card_url } : undefined}
              style={styles.logo}
            />
            <Pressable
              accessibilityLabel={i18n.string(strings.learnMore)}
              accessibilityRole="button"
              hitSlop={HIT_SLOP}
              onPress={learnMore}
            >
              <InfoIcon color={GRAY} height={15} width={15} />
            </Pressable>
          </View>
          <StampRow
            collected={punchCard?.currentStampsCount ?? 0}
            emptyUrl={cardConfig?.stamp_empty_url}
            filledUrl={cardConfig?.stamp_filled_url}
            required={punchCard?.requiredStampsCountForCompletion ?? 5}
          />
          <View style={styles.row}>
            <CardButton
              color={cardConfig?.scan_button_color || GRAY}
              icon={<ScanQRIcon color="#FFFFFF" height={16} width={16} />}
              textColor={cardConfig?.scan_button_text_color || '#FFFFFF'}
              label={i18n.string(strings.scanCode)}
              onPress={() => push('/id/qr')}
            />
            {giftCardNumber ? (
              <CardButton
                color={cardConfig?.redeem_active_button_color || '#FABA32'}
                icon={<QRCodeIcon height={16} stroke="#000000" width={16} />}
                textColor={cardConfig?.redeem_active_button_text_color || '#000000'}
                label={i18n.string(strings.redeem)}
                onPress={() => push(`/id/nibbet/qr?redeem=${encodeURIComponent(giftCardNumber)}`)}
              />
            ) : (
              <CardButton
                color={cardConfig?.redeem_inactive_button_color || '#777777'}
                icon={<QRCodeIcon height={16} stroke="#000000" width={16} />}
                textColor={cardConfig?.redeem_inactive_button_text_color || '#000000'}
                label={i18n.string(strings.redeem)}
              />
            )}
          </View>
        </View>
      </View>
    </ThemeProvider>
  );
}

type ButtonProps = {
  color: string;
  icon: ReactNode;
  textColor: string;
  label: string;
  /** Without it the button is disabled. */
  onPress?: () => void;
};

function CardButton({ color, icon, textColor, label, onPress }: ButtonProps) {
  const { styles } = useStyles(stylesFactory);
  return (
    <Pressable
      accessibilityLabel={label}
      accessibilityRole="button"
      disabled={!onPress}
      onPress={onPress}
      style={[styles.button, { backgroundColor: color }, !onPress && styles.disabled]}
    >
      {icon}
      <Text adjustsFontSizeToFit color={textColor} numberOfLines={2} style={styles.label} type="proxima-2xs">
        {label}
      </Text>
    </Pressable>
  );
}

const GRAY = '#4B4B4B';
const RADIUS = 20;

const stylesFactory = createStyles(({ white }) => ({
  card: { backgroundColor: white, borderRadius: RADIUS },
  shadow: { boxShadow: '0 5px 10px rgba(0, 0, 0, 0.34)' },
  background: {
    ...StyleSheet.absoluteFill,
    borderColor: GRAY,
    borderRadius: RADIUS,
    borderWidth: 2,
    overflow: 'hidden',
  },
  content: { gap: 16, padding: 20 },
  row: { alignItems: 'center', flexDirection: 'row', justifyContent: 'space-between' },
  logo: { height: 42, width: 128 },
  button: {
    alignItems: 'center',
    borderRadius: 8,
    flexDirection: 'row',
    gap: 8,
    justifyContent: 'center',
    maxWidth: 160,
    minHeight: 40,
    paddingHorizontal: 8,
    width: '45%',
  },
  disabled: { opacity: 0.4 },
  label: { flexShrink: 1 },
}));
