import { Image, type ImageSourcePropType, type ImageStyle, ScrollView, View } from 'react-native';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { Divider } from '@/components/ui/Divider';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions';
import { useLocale } from '@/core/locale/useLocale';
import { logError } from '@/core/logging/console';
import { i18n, keys } from '@/i18n/i18n';
import { showModal } from '@/navigation/modals/showModal';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { LoginModal } from '@/screens/start/login/LoginModal';
import { fonts } from '@/theme/fonts';
import { assetsImages } from '@/theme/images/assetsImages';
import { createStyles, useStyles } from '@/theme/styles';

const { signInSection } = keys;

const submitKeys = {
  CA: signInSection.caSubmit,
  EU: signInSection.euSubmit,
  GB: signInSection.ukSubmit,
  JP: signInSection.jpSubmit,
  US: signInSection.globalSubmit,
};

type Props = {
  /** Defaults to the app's logo. */
  image?: ImageSourcePropType;
  imageStyle?: ImageStyle;
  subtitle: string;
  title?: string;
};

const LOGO = { height: 41, width: 96 };

/** Prompts a guest to sign in or join. */
export function SignInPrompt({
  image = assetsImages.corlaBoxLogo,
  imageStyle = LOGO,
  subtitle,
  title = i18n.string(signInSection.signInCorla),
}: Props) {
  const { styles } = useStyles(stylesFactory);
  const region = useLocale()?.region ?? 'US';
  const signIn = () => void showModal(LoginModal).catch(logError);
  const buttonStyles = { style: styles.button, styleText: styles.label };
  return (
    <>
      <Image resizeMode="contain" source={image} style={[styles.image, imageStyle]} />
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      <Text style={styles.subtitle}>{subtitle}</Text>
      <CTAButton {...buttonStyles} handleOnPress={signIn} text={i18n.string(submitKeys[region])} />
      <CTAButton {...buttonStyles} handleOnPress={signIn} text={i18n.string(signInSection.join)} />
    </>
  );
}

/** The sign-in prompt as a full screen, with a link to the help pages. */
export function SignInPanel(props: Props) {
  const { styles } = useStyles(stylesFactory);
  const { topInset } = useScreenDimensions();
  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={[styles.panel, { paddingTop: topInset }]}>
        <SignInPrompt {...props} />
      </ScrollView>
      <HelpLink />
    </View>
  );
}

function HelpLink() {
  const { styles, theme } = useStyles(stylesFactory);
  const { open } = useNavigator();
  const title = i18n.string(keys.id.buttons.help.title);
  const description = i18n.string(keys.id.buttons.help.description);
  return (
    <>
      <Divider />
      <Pressable
        accessibilityLabel={title}
        accessibilityRole="button"
        details={[description]}
        onPress={() => open('/account/help')}
        style={styles.help}
      >
        <View style={styles.helpText}>
          <Text fontSize={17} lineHeight={21} type="proxima-md">
            {title}
          </Text>
          <Text style={styles.helpDescription} type="proxima-regular-md">
            {description}
          </Text>
        </View>
        <Image
          source={assetsImages.arrowRightBold}
          style={styles.arrow}
          tintColor={theme === 'dark' ? '#FFFFFF' : undefined}
        />
      </Pressable>
      <Divider />
    </>
  );
}

/** The sign-in prompt of the ID tab. */
export const SignInOrJoin = () => <SignInPanel subtitle={i18n.string(signInSection.signInSubtitle)} />;

const stylesFactory = createStyles(({ textPrimary, textSecondary }) => ({
  page: { flex: 1 },
  // Large text may need more than the screen's height.
  panel: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: 56 },
  image: { alignSelf: 'center', marginBottom: 30, marginTop: 20 },
  title: {
    color: textPrimary,
    fontFamily: fonts.primary,
    fontSize: 24,
    letterSpacing: 0.5,
    lineHeight: 27.27,
    marginBottom: 14,
    textAlign: 'center',
  },
  subtitle: {
    color: textPrimary,
    fontFamily: fonts.primary,
    fontSize: 14,
    lineHeight: 24.36,
    marginBottom: 20,
    textAlign: 'center',
  },
  button: { borderRadius: 0, height: 40, marginBottom: 20 },
  label: {
    fontFamily: fonts.secondary,
    fontSize: 12,
    letterSpacing: 1,
    textTransform: 'uppercase',
  },
  help: { alignItems: 'center', flexDirection: 'row', gap: 20, paddingHorizontal: 20, paddingVertical: 16 },
  helpText: { flex: 1, gap: 4 },
  helpDescription: { color: textSecondary },
  arrow: { height: 20, width: 20 },
}));
