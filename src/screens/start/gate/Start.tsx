import { Image, Pressable, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useDispatch } from 'react-redux';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { CTAButtonTypes } from '@/components/ui/CTAButton/types';
import { Gap } from '@/components/ui/Gap/Gap';
import { Text } from '@/components/ui/Text/Text';
import { HIT_SLOP } from '@/core/constants';
import { logError } from '@/core/logging/console';
import { setStoreFlag } from '@/core/store/flags';
import { useDebounce } from '@/core/utilities/useDebounce';
import { i18n, keys } from '@/i18n/i18n';
import { useModals } from '@/navigation/modals';
import { StartRegionSelector } from '@/screens/start/region/StartRegionSelector';
import { GROUND, Shade } from '@/screens/start/slides/Shade';
import { assetsImages } from '@/theme/images/assetsImages';
import { createStyles, useStyles } from '@/theme/styles';
import { LateCarousel } from './LateCarousel';

/** The ways into the app, over the shop's slides. */
export function Start() {
  const { palette, styles } = useStyles(stylesFactory);
  const dispatch = useDispatch();
  const { showModal } = useModals();
  const login = async () => {
    const { ShopifyAuthWebViewModal } = await import('@/screens/start/login/ShopifyAuthWebViewModal');
    await showModal(ShopifyAuthWebViewModal, { source: 'start-gate' });
  };
  const openLogin = () => void login().catch(logError);
  const signIn = useDebounce(openLogin, []);
  const createAccount = useDebounce(openLogin, []);

  return (
    <View style={styles.ground}>
      <Shade />
      <LateCarousel />
      {/* What lies between the controls is the slides' to be swiped. */}
      <SafeAreaView pointerEvents="box-none" style={styles.controls}>
        <View pointerEvents="box-none">
          <Gap height={20} />
          <View pointerEvents="box-none" style={styles.top}>
            <View pointerEvents="none" style={styles.side} />
            <Image
              accessibilityLabel="Corla"
              resizeMode="contain"
              source={assetsImages.corlaWhiteLogo}
              style={styles.logo}
            />
            <View pointerEvents="box-none" style={[styles.side, styles.region]}>
              <View pointerEvents="none" style={styles.left} />
              <StartRegionSelector />
            </View>
          </View>
        </View>
        <View pointerEvents="box-none" style={styles.ways}>
          <CTAButton
            handleOnPress={signIn}
            style={styles.signIn}
            styleText={styles.signInText}
            text={i18n.string(keys.signInSection.signIn)}
          />
          <Gap height={12} />
          <CTAButton
            handleOnPress={createAccount}
            style={styles.createAccount}
            text={i18n.string(keys.start.createAccount)}
            type={CTAButtonTypes.secondary}
          />
          <Gap height={12} />
          <Pressable
            accessibilityLabel={i18n.string(keys.start.continueAsGuest)}
            accessibilityRole="button"
            onPress={() => setStoreFlag(dispatch, 'hasPassedStartGate', true)}
            style={styles.guest}
          >
            <View style={styles.underline}>
              <Text color={palette.white} letterSpacing={0.2} textAlign="center" type="proxima-medium-2xs">
                {i18n.string(keys.start.continueAsGuest)}
              </Text>
            </View>
          </Pressable>
          <Gap height={20} />
        </View>
      </SafeAreaView>
    </View>
  );
}

const stylesFactory = createStyles(({ black, white }) => ({
  ground: { backgroundColor: GROUND, flex: 1, overflow: 'hidden' },
  controls: { ...StyleSheet.absoluteFill, justifyContent: 'space-between', paddingHorizontal: 20 },
  top: { alignItems: 'center', flexDirection: 'row', justifyContent: 'space-between' },
  side: { width: 120 },
  // The longest name is wider: it grows away from the logo.
  region: { flexDirection: 'row' },
  left: { flex: 1 },
  logo: { height: 26, width: 62 },
  ways: { alignSelf: 'center', maxWidth: 480, width: '100%' },
  signIn: { backgroundColor: white, borderWidth: 0 },
  signInText: { color: black },
  createAccount: { backgroundColor: 'rgba(255, 255, 255, 0.1)', borderColor: white },
  // Answers a finger around the words, too.
  guest: { alignSelf: 'center', margin: -HIT_SLOP.top, padding: HIT_SLOP.top },
  underline: { borderBottomWidth: 1, borderColor: white },
}));
