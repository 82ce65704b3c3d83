import { ScrollView, Text } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Announcement } from '@/components/ui/Announcement';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { Gap } from '@/components/ui/Gap';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { DrawingLaunchedHeader } from '@/navigation/page/DrawingLaunchedHeader';
import { fonts } from '@/theme/fonts';
import { createStyles, useStyles } from '@/theme/styles';
import { useRetry } from './useRetry';

type Props = {
  /** Reloads the screen's own data. */
  onRetryPress?: () => unknown;
  hideHeader?: boolean;
  topPadding?: number;
};

/** The error message in place of a screen whose data can't be loaded, with "Retry". */
export function LoadError({ hideHeader = false, onRetryPress, topPadding = 0 }: Props) {
  const { styles, theme } = useStyles(stylesFactory);
  const { open } = useNavigator();
  const { failures, isRetrying, retry } = useRetry(onRetryPress);
  const buttonStyles = { style: styles.button, styleText: styles.buttonLabel };
  return (
    <SafeAreaView edges={EDGES} style={styles.screen}>
      {!hideHeader && <DrawingLaunchedHeader />}
      {topPadding > 0 && <Gap height={topPadding} />}
      <ScrollView contentContainerStyle={styles.main}>
        <Announcement count={failures}>
          <Text accessibilityRole="header" style={styles.title}>
            {i18n.string(keys.errors.oops)}
          </Text>
          <Text style={styles.message}>{i18n.string(keys.errors.technicalDifficulties)}</Text>
        </Announcement>
        <CTAButton
          {...buttonStyles}
          disabled={isRetrying}
          handleOnPress={retry}
          // The button is gray while it is disabled, so the spinner must stand out against gray.
          hasBlackSpinner={theme !== 'dark'}
          loading={isRetrying}
          text={i18n.string(keys.errors.retry)}
        />
        <CTAButton
          {...buttonStyles}
          handleOnPress={() => open('/contact')}
          text={i18n.string(keys.errors.contact)}
        />
        <CTAButton
          {...buttonStyles}
          handleOnPress={() => open('/shop')}
          text={i18n.string(keys.errors.continue)}
        />
      </ScrollView>
    </SafeAreaView>
  );
}

/** `ScreenWrapper` handles the insets at the sides. */
const EDGES = ['top', 'bottom'] as const;

const stylesFactory = createStyles(({ textPrimary }) => ({
  screen: {
    flex: 1,
  },
  // Centers the content, unless it is higher than the screen.
  main: {
    flexGrow: 1,
    justifyContent: 'center',
    paddingBottom: 60,
  },
  title: {
    color: textPrimary,
    fontFamily: fonts.primary,
    fontSize: 24,
    letterSpacing: 0.5,
    lineHeight: 27.27,
    marginBottom: 14,
    textAlign: 'center',
  },
  message: {
    color: textPrimary,
    fontFamily: fonts.primary,
    fontSize: 14,
    letterSpacing: 0.5,
    lineHeight: 24.36,
    marginBottom: 28,
    marginHorizontal: 44,
    textAlign: 'center',
  },
  button: {
    // With a large font, the label takes two lines.
    height: 'auto',
    marginBottom: 20,
    marginHorizontal: 56,
    minHeight: 40,
  },
  buttonLabel: {
    fontFamily: fonts.secondary,
    fontSize: 12,
    fontWeight: '600',
    letterSpacing: 1,
    lineHeight: 15,
    textTransform: 'uppercase',
  },
}));
