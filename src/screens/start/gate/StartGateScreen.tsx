import { useEffect, useRef } from 'react';
import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { Gap } from '@/components/ui/Gap';
import { Pressable } from '@/components/ui/Pressable';
import { usePreventToastOverlap } from '@/components/ui/showToast/toastPosition';
import { Text } from '@/components/ui/Text/Text';
import { HIT_SLOP } from '@/core/constants';
import { logError } from '@/core/logging/console';
import { setStoreFlag } from '@/core/store/flags';
import { usePrefetch } from '@/core/utilities/usePrefetch';
import { i18n, keys } from '@/i18n/i18n';
import { prefetchHome } from '@/navigation/home/LazyHome';
import { showModal } from '@/navigation/modals/showModal';
import { LoginModal } from '@/screens/start/login/LoginModal';
import { RegionCard, StartRegionSelector } from '@/screens/start/region/StartRegionSelector';
import { GATE_BACKGROUND_COLOR, GradientOverlay } from '@/screens/start/slides/GradientOverlay';
import { assetsImages } from '@/theme/images/assetsImages';
import { createStyles, useStyles } from '@/theme/styles';
import { ThemeProvider } from '@/theme/ThemeProvider';
import { stopWaitingForGateImage } from './gateImage';
import { LazyCarousel } from './LazyCarousel';

/** The start gate, the first screen of a signed-out shopper. */
export const StartGateScreen = () => (
  <ThemeProvider themeName="dark">
    <Start />
  </ThemeProvider>
);

/** Prefetches the login page and the region card, but only after the slides. */
async function prefetchControls(): Promise<void> {
  await LazyCarousel.prefetch();
  await Promise.all([LoginModal.prefetch(), RegionCard.prefetch()]);
}

const PADDING = 20;
const LOGO_WIDTH = 62;
const LOGO_GAP = 12;

/** The width on each side of the logo. Equal sides keep it centered. */
const getSideWidth = (screenWidth: number) =>
  Math.min(120, (screenWidth - 2 * PADDING - LOGO_WIDTH) / 2 - LOGO_GAP);

/** The content of the start gate: sign in, create an account or continue as a guest, on top of the shop's slides. */
function Start() {
  const { palette, styles } = useStyles(stylesFactory);
  const sideWidth = getSideWidth(useWindowDimensions().width);
  const openLogin = () => void showModal(LoginModal).catch(logError);
  useEffect(() => void prefetchControls().catch(logError), []);
  useEffect(() => stopWaitingForGateImage, []);
  usePrefetch(prefetchHome);
  const actionsRef = useRef<View>(null);
  usePreventToastOverlap(actionsRef);

  return (
    <View style={styles.background}>
      <GradientOverlay />
      <LazyCarousel onImage={stopWaitingForGateImage} />
      {/* Touches between the controls pass through to the slides, which can be swiped. */}
      <SafeAreaView pointerEvents="box-none" style={styles.controls}>
        <View pointerEvents="box-none">
          <Gap height={20} />
          <View pointerEvents="box-none" style={styles.top}>
            <View pointerEvents="none" style={[styles.left, { width: sideWidth }]} />
            <Image
              accessibilityLabel="Corla"
              resizeMode="contain"
              source={assetsImages.corlaWhiteLogo}
              style={styles.logo}
            />
            <View pointerEvents="box-none" style={[styles.right, { minWidth: sideWidth }]}>
              <StartRegionSelector />
            </View>
          </View>
        </View>
        <View pointerEvents="box-none" ref={actionsRef} style={styles.actions}>
          <CTAButton
            handleOnPress={openLogin}
            style={styles.signIn}
            styleText={styles.signInText}
            text={i18n.string(keys.signInSection.signIn)}
          />
          <Gap height={12} />
          <CTAButton
            handleOnPress={openLogin}
            style={styles.createAccount}
            text={i18n.string(keys.start.createAccount)}
            type="secondary"
          />
          <Gap height={12} />
          <Pressable
            accessibilityLabel={i18n.string(keys.start.continueAsGuest)}
            accessibilityRole="button"
            onPress={() => setStoreFlag('hasPassedStartGate', true)}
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
  background: { backgroundColor: GATE_BACKGROUND_COLOR, flex: 1, overflow: 'hidden' },
  controls: { ...StyleSheet.absoluteFill, justifyContent: 'space-between', paddingHorizontal: PADDING },
  top: { alignItems: 'center', flexDirection: 'row', gap: LOGO_GAP, justifyContent: 'space-between' },
  // On narrow phones, the logo moves to leave space for the longest region name.
  left: { flexShrink: 1 },
  right: { alignItems: 'flex-end' },
  logo: { height: 26, width: LOGO_WIDTH },
  actions: { alignSelf: 'center', maxWidth: 480, width: '100%' },
  signIn: { backgroundColor: white, borderWidth: 0 },
  signInText: { color: black },
  createAccount: { backgroundColor: 'rgba(255, 255, 255, 0.1)', borderColor: white },
  // Enlarges the touch area around the text.
  guest: { alignSelf: 'center', margin: -HIT_SLOP.top, padding: HIT_SLOP.top },
  underline: { borderBottomWidth: 1, borderColor: white },
}));
