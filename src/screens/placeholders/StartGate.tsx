/*
 * Shows the logo, a short notice and a single button for going on as a guest. The press does not
 * navigate: it sets the `hasPassedStartGate` flag in the store, and leaving this screen is up to
 * whatever reads that flag.
 */
import { Image, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { Text } from '@/components/ui/Text/Text';
import { setStoreFlag } from '@/core/store/flags';
import { i18n, keys } from '@/i18n/i18n';
import { assetsImages } from '@/theme/images/assetsImages';
import { createStyles, useStyles } from '@/theme/styles';

/** Stands in for the start gate: lets a guest through, and cannot sign anybody in yet. */
export function StartGate() {
  const { styles } = useStyles(stylesFactory);
  // `setStoreFlag` is a plain function, not a hook, so it needs `dispatch` handed to it.
  const dispatch = useDispatch();
  return (
    <ScreenWrapper scroll={false} theme="dark" wrapInSafeArea>
      <View style={styles.content}>
        <View style={styles.welcome}>
          <Image resizeMode="contain" source={assetsImages.corlaWhiteLogo} style={styles.logo} />
          <Text textAlign="center" type="georgia-md">
            Signing in is on its way. Until then, have a look around.
          </Text>
        </View>
        <CTAButton
          handleOnPress={() => setStoreFlag(dispatch, 'hasPassedStartGate', true)}
          style={styles.button}
          text={i18n.string(keys.start.continueAsGuest)}
        />
      </View>
    </ScreenWrapper>
  );
}

export default StartGate;

/**
 * `welcome` takes the height that the button leaves and centres the logo and notice in it, which
 * keeps the button at the bottom. These styles use no theme colours, so they are a plain object
 * and not a function of the palette.
 */
const stylesFactory = createStyles({
  content: { flex: 1, padding: 24 },
  welcome: { alignItems: 'center', flex: 1, gap: 28, justifyContent: 'center' },
  logo: { height: 39, width: 93 },
  button: { marginBottom: 20 },
});
